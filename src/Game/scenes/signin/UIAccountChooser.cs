using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.UI.Window;

namespace Karvex.Misc;

/// <summary>The window in which the player chooses an account. Replaces the window that a phone's sign-in service would show.</summary>
public sealed class UIAccountChooser : UIWindowBase, IStep
{
    private const float AccountHeight = 112;

    public Label titleText = null!;

    /// <summary>
    /// The buttons for accounts that were used before. If there are more accounts than buttons, the remaining accounts aren't shown.
    /// </summary>
    public List<Button> accountBtns = [];

    public TextField nameField = null!;

    /// <summary>The window's frame. In the template, it is tall enough for all buttons.</summary>
    public RectNode frame = null!;

    /// <summary>Raised before the window opens and after it closes, so that the scene can darken everything behind the frontmost window.</summary>
    public Action<bool>? onShown;

    private float fullHeight;

    private TaskCompletionSource<string?>? answer;

    protected override void OnCreate() => fullHeight = frame.Height;

    /// <summary>Handles the back key here, because this window isn't part of the scene's window stack.</summary>
    public void Step()
    {
        if (!World.Service<Input>().WentDown(Key.Escape)) return;
        World.Service<Input>().Take(Key.Escape);
        BackWindow();
    }

    /// <summary>Shows the window. The task returns the name of the account, or null if the player cancels.</summary>
    public Task<string?> Ask(IdentityProvider provider, IReadOnlyList<string> known)
    {
        Answer(null);
        answer = new();
        titleText.Text = TextManagerExtension.GetText("Login" + provider.ToString().ToUpperInvariant());
        nameField.Text = "";
        for (var i = 0; i < accountBtns.Count; i++) ShowAccount(accountBtns[i], i < known.Count ? known[i] : null);
        frame.Height = fullHeight - Math.Max(0, accountBtns.Count - known.Count) * AccountHeight;
        onShown?.Invoke(true);
        OpenWindow();
        return answer.Task;
    }

    public override void BackWindow() => Answer(null);

    private void OnClick_Confirm()
    {
        if (nameField.Text.Trim() is { Length: > 0 } name) Answer(name);
    }

    private void ShowAccount(Button button, string? name)
    {
        button.Object.IsActive = name != null;
        button.OnClick.RemoveAdded();
        if (name == null) return;
        button.Object.GetComponentInChildren<Label>(includeHidden: true)!.Text = Markup.Literal(name);
        button.OnClick.Add(() => Answer(name));
    }

    private void Answer(string? name)
    {
        CloseWindow();
        onShown?.Invoke(false);
        answer?.TrySetResult(name);
        answer = null;
    }
}
