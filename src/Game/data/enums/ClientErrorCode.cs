namespace Karvex.Misc;

/// <summary>Errors that the client detects without the server. The names are text keys.</summary>
public enum ClientErrorCode
{
    ERROR_Message_No_Battle_Character = 100,
    ERROR_NOT_ENOUGH_SQUAD_MEMBER = 1000,
    ERROR_Not_Confirm_Alchemist_Squad = 1001,
    ERROR_NOT_ENOUGH_PVP_TOTAL_WAR_SQUAD_MEMBER = 1003,
}
