using System.Reactive.Subjects;
using Game.Shell;

namespace Game.Ui;

/// <summary>
/// The game's generic dialog. The caller sets its texts and buttons and opens it; it emits the pressed button and closes itself.
/// Instances are reused and keep their previous settings, so set everything.
/// </summary>
public sealed class PopupBehaviour : Component
{
    const PopupTypes Processing = PopupTypes.WithSpiner | PopupTypes.DisableButtons;

    readonly PopupButtonsBehaviour buttonsBehaviour;
    readonly Element spiner, closeButton;
    readonly Label titleText, bodyText, descriptionText;
    readonly List<IDisposable> trigers = [];
    Subject<string>? popupResult;
    PopupTypes popupType;

    internal PopupBehaviour(PopupButtonsBehaviour buttons, Element spinner, Element closeButton, Label title, Label body, Label description)
    {
        buttonsBehaviour = buttons;
        spiner = spinner;
        this.closeButton = closeButton;
        titleText = title;
        bodyText = body;
        descriptionText = description;
        buttons.ButtonClicked += OnButton;
        closeButton.OnClick = Close;
    }

    /// <summary>The scene whose presenter shows it.</summary>
    public SceneType SceneType { get; internal set; }

    /// <summary>It can be closed without a button. To be set before the buttons.</summary>
    public bool OutSideTapClose { get; set; }

    /// <summary>The text of the button that Enter presses: the yellow or else the first one, unless set after the buttons.</summary>
    public string? MainButton { get => buttonsBehaviour.MainButton; set => buttonsBehaviour.MainButton = value; }

    /// <summary>The text of the button that Escape presses in a popup that cannot be dismissed. To be set after the buttons.</summary>
    public string? CancelButton { get => buttonsBehaviour.CancelButton; set => buttonsBehaviour.CancelButton = value; }

    public string TitleText { get => titleText.Text; set => titleText.Text = value; }

    public string BodyText { get => bodyText.Text; set => bodyText.Text = value; }

    /// <summary>A smaller line below; hidden while empty.</summary>
    public string? DescriptionText
    {
        get => descriptionText.Text;
        set
        {
            descriptionText.Text = value ?? "";
            descriptionText.Active = !string.IsNullOrEmpty(value);
        }
    }

    public PopupTypes CurrentPopupType
    {
        get => popupType;
        set
        {
            if (popupType == value) return;
            popupType = value;
            spiner.Active = value.HasFlag(PopupTypes.WithSpiner);
            buttonsBehaviour.UpdateContentType(value);
        }
    }

    internal void Initialize()
    {
        TitleText = GetString("Error");
        BodyText = GetString("An unexpected error occurred.");
        DescriptionText = GetString("Please, restart Drovik to continue playing.");
    }

    public void InitButtons(params string[] texts) => InitButtons([.. texts.Select(text => new PopupButtonsBehaviour.ButtonConfig(text))]);

    public void InitButtons(params PopupButtonsBehaviour.ButtonConfig[] configs)
    {
        buttonsBehaviour.HideAllButton();
        foreach (var config in configs) buttonsBehaviour.AddButton(config);
        if (configs.Length == 0) CurrentPopupType |= PopupTypes.WithOutButtons;
        else CurrentPopupType &= ~PopupTypes.WithOutButtons;
        closeButton.Active = OutSideTapClose;
    }

    /// <summary>
    /// Opens the popup. The stream emits the pressed button's text and completes when the popup closes; without a value when it was
    /// dismissed or could not be shown.
    /// </summary>
    public IObservable<string> Open()
    {
        var opening = popupResult = new();
        if (!SharedUiPresenterBehaviour.PresentView(SceneType, Object)) Release();
        return opening;
    }

    public void Close()
    {
        if (SharedUiPresenterBehaviour.HideView(SceneType, Object)) Release();
    }

    public void TapOutside() { }

    /// <summary>Disposed when the popup closes.</summary>
    public void AddHandler(IDisposable handler) => trigers.Add(handler);

    protected override void Enabled() => PopupView.Appear((Element)Object);

    protected override void Destroyed() => Release();

    void OnButton(string text)
    {
        if (popupResult is not { } opening) return;
        SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType, Sound.ButtonClick);
        try { opening.OnNext(text); }
        catch (Exception e) { opening.OnError(e); }
        finally
        {
            // The press may have reopened it, or begun something that it waits for.
            if (popupResult == opening && (popupType & Processing) == 0) Close();
        }
    }

    /// <summary>Ends the current opening. Subscribers get the completion before their subscriptions are disposed.</summary>
    void Release()
    {
        var (opening, handlers) = (popupResult, trigers.ToArray());
        popupResult = null;
        trigers.Clear();
        CurrentPopupType &= ~Processing; // the next user must find buttons that react
        opening?.OnCompleted();
        foreach (var handler in handlers) handler.Dispose();
    }
}

public static class PopupBehaviourExtensions
{
    /// <summary>Disposes the subscription when the popup closes.</summary>
    public static T AddToPopup<T>(this T subscription, PopupBehaviour popup) where T : IDisposable
    {
        popup.AddHandler(subscription);
        return subscription;
    }
}
