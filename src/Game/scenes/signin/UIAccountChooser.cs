using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.UI.Window;

namespace Karvex.Misc;

/// <summary>Asks which account to sign in with, in place of the services of a phone.</summary>
public sealed class UIAccountChooser : UIWindowBase, IStep
{
    private const float AccountHeight = 112;

    public Label titleText = null!;

    /// <summary>For the accounts used before, as many as there is room for.</summary>
    public List<Button> accountBtns = [];

    public TextField nameField = null!;

    /// <summary>Has room for all accounts in its template.</summary>
    public RectNode frame = null!;

    /// <summary>Told before it is shown and after it is gone: the scene's windows lie below it, and one darkness is enough.</summary>
    public Action<bool>? onShown;

    private float fullHeight;

    private TaskCompletionSource<string?>? answer;

    protected override void OnCreate() => fullHeight = frame.Height;

    /// <summary>It lies over the windows of every scene, so the back key is meant for it alone.</summary>
    public void Step()
    {
        if (!World.Service<Input>().WentDown(Key.Escape)) return;
        World.Service<Input>().Take(Key.Escape);
        BackWindow();
    }

    /// <summary>Ends with the account's name, or with nothing when the person cancels.</summary>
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
