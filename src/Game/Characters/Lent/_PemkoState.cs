namespace Pemko.Game.Characters.Lent;

/// <summary>Where the lent Pemko performs. Some have no show yet.</summary>
public enum _PemkoState { None, LoadingScreen, PemkoTouch, Jump, Brush, BalloonPop, BalloonRelease, PeekBoo, GiftScreen, FindPemkoInGift, Trampoline, MeetFriends, MeetFamily }
