using System.Numerics;

namespace Pemko.Game.Home.Friends;

/// <summary>How a friend looks in.</summary>
/// <param name="Entry">Its hello, and its goodbye.</param>
/// <param name="Intro">Says who it is.</param>
/// <param name="Far">How far it comes into sight, from the side or from below.</param>
/// <param name="Tilt">Degrees by which it leans in from the side.</param>
public sealed record Visit(string Entry, string Intro, float Scale, Vector2 Far, float Tilt);
