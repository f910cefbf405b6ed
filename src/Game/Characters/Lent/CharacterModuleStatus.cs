namespace Pemko.Game.Characters.Lent;

/// <summary>What a show tells at its end. Only <see cref="EnableNext"/> has an effect.</summary>
public enum CharacterModuleStatus { None, EnableNext, DisableNext, CCLion_Out, CCLion_In, IdleTimer_Start, IdleTimer_Stop, IdleTimer_Reset }
