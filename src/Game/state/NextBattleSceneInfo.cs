namespace Karvex.Global;

/// <summary>The stage to play next.</summary>
public class NextBattleSceneInfo
{
    public int worldDifficulty;
    public int sceneId;
}
