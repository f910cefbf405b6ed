namespace Pemko.Game.Rooms;

/// <summary>The room in which Pemko stands.</summary>
public enum PresentRoom { PemkoRoom, FriendsRoom, FamilyRoom }
