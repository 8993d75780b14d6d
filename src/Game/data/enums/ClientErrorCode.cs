namespace Karvex.Misc;

/// <summary>What the client refuses by itself. The names are keys of texts.</summary>
public enum ClientErrorCode
{
    ERROR_Message_No_Battle_Character = 100,
    ERROR_NOT_ENOUGH_SQUAD_MEMBER = 1000,
    ERROR_Not_Confirm_Alchemist_Squad = 1001,
    ERROR_NOT_ENOUGH_PVP_TOTAL_WAR_SQUAD_MEMBER = 1003,
}
