/*
 * Wraps a plate button so that a popup's row can handle it by its text: text, look and
 * interactability go straight to the plate, and a press comes back as Clicked. Template builds the
 * plate and this component together, which is why the constructor can stay private.
 */
namespace Game.Ui;

public enum ButtonTypeStyle { None, Yellow }

/// <summary>A popup's button, identified by its text.</summary>
public sealed class PopupButtonBehaviour : Component
{
    static readonly PlateLook defaultLook = Ui.Style.Plain, yellowLook = Ui.Style.Advised;

    readonly PlateButton button;

    PopupButtonBehaviour(PlateButton button)
    {
        this.button = button;
        button.OnClick = OnClick;
        // Goes through the setter, so a new plate has the default look and shadow before any
        // caller picks a style. The setter needs the plate's label to exist by now.
        Style = ButtonTypeStyle.None;
    }

    /// <summary>With the text that it shows now.</summary>
    public event Action<string>? Clicked;

    public static Template<PlateButton> Template { get; } = new(() =>
    {
        var button = new PlateButton("Popup button");
        button.Add(new PopupButtonBehaviour(button));
        return button;
    });

    public string ButtonText { get => button.Text; set => button.Text = value; }

    public ButtonTypeStyle Style
    {
        get;
        set
        {
            field = value;
            var isYellow = value == ButtonTypeStyle.Yellow;
            button.Look = isYellow ? yellowLook : defaultLook;
            button.Label!.Shadow = isYellow ? Color.Clear : Ui.Style.IconShadow;
        }
    }

    /// <summary>Whether it reacts.</summary>
    public bool IsActive { get => button.Interactable; set => button.Interactable = value; }

    public void OnClick() => Clicked?.Invoke(ButtonText);
}
