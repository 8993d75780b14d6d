using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

public sealed class SkillProjectileAheadPosition(ClientSkillData row) : SkillAutoTimer(row);
