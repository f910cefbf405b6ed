namespace Pemko.Engine.Delivery;

public enum DeliveryStatus { Retrieving, WaitingForWifi, Done }
