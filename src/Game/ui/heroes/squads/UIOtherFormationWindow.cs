/*
 * Declares a lobby window type that adds no members.
 */
namespace Karvex.UI.Window;

public sealed class UIOtherFormationWindow : UILobbyWindowBase;
