using Karvex.Misc;

namespace Karvex.Global;

/// <summary>The result of the last duel.</summary>
public class PvPResultInfo
{
    public PvPResult pvpResult;
    public int changedScore;
}
