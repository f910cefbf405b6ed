namespace Pemko.Engine.Scene;

/// <summary>A field that belongs to one component alone, such as a cache or a running voice: a copy of the component begins with a new one.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotCopiedAttribute : Attribute;
