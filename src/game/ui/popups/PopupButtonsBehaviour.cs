/*
 * Keeps a pool of buttons for one popup. HideAllButton deactivates them, then AddButton, called
 * once per choice, reuses an inactive button or clones a new one. Presses leave through
 * ButtonClicked as text, so listeners cannot tell apart two buttons with equal texts.
 */
namespace Game.Ui;

/// <summary>The row of a popup's buttons. They share its width; a single button is narrower.</summary>
public sealed class PopupButtonsBehaviour : Component
{
    public readonly record struct ButtonConfig(string Text, ButtonTypeStyle Style = ButtonTypeStyle.None);

    public const float MaxButtonWidth = 500, MaxContainerWidth = 1016;

    readonly Element rectTransform;
    readonly List<PopupButtonBehaviour> buttons = [];

    public PopupButtonsBehaviour(Element row)
    {
        rectTransform = row;
        UpdateWidth();
    }

    public event Action<string>? ButtonClicked;

    /// <summary>The text of the button that Enter presses.</summary>
    public string? MainButton { get; set; }

    /// <summary>The text of the button that Escape presses.</summary>
    public string? CancelButton { get; set; }

    public void HideAllButton()
    {
        foreach (var button in buttons) button.Object.Active = false;
        MainButton = CancelButton = null;
        UpdateWidth();
    }

    public void AddButton(ButtonConfig config)
    {
        var button = buttons.Find(b => !b.Object.Active) ?? MakeButton();
        button.ButtonText = config.Text;
        button.Style = config.Style;
        // The first button added after a reset becomes the main one, and a yellow one takes over:
        // "No", then yellow "Yes", leaves "Yes", and a plain button added later does not change
        // that.
        if (MainButton == null || config.Style == ButtonTypeStyle.Yellow) MainButton = config.Text;
        button.Object.Active = true;
        // A reused button still has its old place among its siblings; moving it makes the row
        // follow the order of the calls.
        button.Object.ToLast();
        UpdateWidth();
    }

    public void UpdateContentType(PopupTypes type)
    {
        foreach (var button in buttons) button.IsActive = !type.HasFlag(PopupTypes.DisableButtons);
    }

    PopupButtonBehaviour MakeButton()
    {
        var button = PopupButtonBehaviour.Template.Clone(rectTransform).Get<PopupButtonBehaviour>()!;
        button.Clicked += text => ButtonClicked?.Invoke(text);
        // The texts are compared when the condition is evaluated, so these handlers, added once,
        // stay right after the button is reused with another text.
        button.Object.Add(new KeyFinger(() => Keyboard.IsPressed(KeyCode.Enter) && button.ButtonText == MainButton));
        button.Object.Add(new KeyFinger(() => Keyboard.IsPressed(KeyCode.Escape) && button.ButtonText == CancelButton)
        {
            IsAlwaysMeant = true,
        });
        buttons.Add(button);
        return button;
    }

    void UpdateWidth() => rectTransform.Width = buttons.Count(b => b.Object.Active) == 1 ? MaxButtonWidth : MaxContainerWidth;
}
