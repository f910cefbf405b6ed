namespace Pemko.Engine.Delivery;

public enum DeliveryError { NoError, PackUnknown, NetworkError, InsufficientStorage, NetworkRestricted }
