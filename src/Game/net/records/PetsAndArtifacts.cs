/*
 * Holds plain data: pets with a card count, artifacts with exp.
 */
namespace Karvex.Server.Data;

public class ServerPetData
{
    public int did;
    public int card;
    public int grade;
}

public class ServerArtifactData
{
    public int did;
    public int exp;
    public int grade;
    public bool isLock;
}
