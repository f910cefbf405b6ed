namespace Pemko.Game.Home.Friends;

/// <summary>Somebody who introduces himself on the home screen.</summary>
/// <param name="Character_Name">By which the game knows him.</param>
/// <param name="Character_Video_Name">By which children do.</param>
public sealed record CharacterIntroDetails(int Character_Id, string Character_Name, string Character_Video_Name);
