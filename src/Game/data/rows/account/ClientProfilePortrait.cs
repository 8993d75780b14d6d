/*
 * Holds one portrait row, with IsFree kept as a number.
 */
namespace Karvex.Data.Client;

public sealed class ClientProfilePortrait
{
    public int Id { get; set; }
    public string IconName { get; set; } = "";
    public int IsFree { get; set; }
}
