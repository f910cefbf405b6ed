namespace Pemko.Engine.Device;

/// <summary>Which side of the screen is up.</summary>
public enum ScreenOrientation { None, Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight }
