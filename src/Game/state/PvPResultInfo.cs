using Karvex.Misc;

namespace Karvex.Global;

/// <summary>How the last duel ended.</summary>
public class PvPResultInfo
{
    public PvPResult pvpResult;
    public int changedScore;
}
