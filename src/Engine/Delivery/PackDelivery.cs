namespace Pemko.Engine.Delivery;

/// <summary>One pack on its way.</summary>
public sealed class PackDelivery
{
    public DeliveryStatus Status { get; internal set; }
    public DeliveryError Error { get; internal set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>None until it is done, and none after an error.</summary>
    public ContentPack? Pack { get; internal set; }

    public bool IsDone => Status == DeliveryStatus.Done;

    internal ContentPack? Source { get; init; }

    /// <summary>The family doesn't want it now.</summary>
    public void Refuse() => End(DeliveryError.NetworkRestricted);

    internal void End(DeliveryError error)
    {
        (Status, Error) = (DeliveryStatus.Done, error);
        if (error == DeliveryError.NoError) (Progress, Pack) = (1, Source);
    }
}
