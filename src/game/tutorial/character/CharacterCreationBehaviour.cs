/*
 * Runs the character creation screen: picking a skin writes it to the local Player at once, while
 * the name stays in userName until it is sent. Created makes the skin list and connects the
 * buttons, and CreationProcess opens the screen on the first clothes tab and returns a stream. The
 * final button commits an open name edit, sends outfit and name to the backend and, on success,
 * closes the screen and signals the stream. Created must have run before a tab is filled, because
 * the skin list is null until then.
 */
using System.Reactive;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>Lets a new player choose an outfit and a name. The choices change the local model at once; "Create" stores them.</summary>
public sealed class CharacterCreationBehaviour : MetaReflectorBehaviour
{
    /// <summary>
    /// The length counts UTF-16 units: "Al" is refused and "Ann" is accepted.
    /// </summary>
    public const int BufferSize = 80, MinNameLength = 3;

    /// <summary>
    /// The save button is only dimmed, not disabled. Clicking it with a short name closes the
    /// editor and keeps the previous name.
    /// </summary>
    const float TooShortOpacity = 0.5f;

    SkinList skinList = null!;
    /// <summary>
    /// Null until CreationProcess is called, and replaced on each call, so a subscriber to an
    /// earlier stream hears nothing more.
    /// </summary>
    Subject<Unit>? creationSubject;

    /// <summary>The shown name in full: its label cuts a long one short.</summary>
    string userName = "";

    public required Template<Element> CellTemplate { get; init; }
    public required ScrollView SpawnPoint { get; init; }
    public required IReadOnlyList<CustomizationFilterBehaviour> FilterButtons { get; init; }
    public required TextField UserNameInputField { get; init; }
    public required PlayerNameText UserNameText { get; init; }
    public required PlateButton EditNameButton { get; init; }
    public required PlateButton SaveNameButton { get; init; }
    public required PlateButton EndButton { get; init; }
    public required UiNavogationItemBehaviour NavigationItem { get; init; }

    /// <summary>Opens the screen. The stream reports when the backend has stored the character.</summary>
    public IObservable<Unit> CreationProcess()
    {
        // A Subject does not replay, so the caller has to subscribe before the player finishes. It
        // gets a value but no completion, so wait for the first value, not for the end of the
        // stream.
        creationSubject = new();
        NavigationItem.Open();
        ChangeFilter(FilterButtons[0]);
        return creationSubject;
    }

    protected override void Created()
    {
        skinList = new(CellTemplate, SpawnPoint, BufferSize);
        Initialize();
    }

    void Initialize()
    {
        // Each pass of foreach has its own variable, so every button's handler keeps its own
        // filter.
        foreach (var filter in FilterButtons) filter.SetButton.Clicked.Listen(this, _ => ChangeFilter(filter));
        EndButton.Clicked.Listen(this, _ => OnFinishClick().Forget());
        EditNameButton.Clicked.Listen(this, _ => OnEditClick());
        SaveNameButton.Clicked.Listen(this, _ => OnSaveClick());
        UserNameInputField.Changed.Listen(this, OnEditingText);
        UserNameInputField.Ended.Listen(this, _ => EndInputName());
        // A reload that was slow or had to be retried puts the stored outfit back on.
        MainMenuBehaviour.Instance!.InitializeListener.Listen(this, _ => SetSelectedCell());

        EditNameButton.Text = GetString("Change").ToUpper();
        SaveNameButton.Text = GetString("Save").ToUpper();
        EndButton.Text = GetString("Create").ToUpper();
        UserNameInputField.Text = userName = Player.UserName ?? "";
        UserNameText.Show(userName);
    }

    /// <summary>
    /// Marks the tab, lists the available skins of its type and moves the mannequin's camera to
    /// that part of the body.
    /// </summary>
    void ChangeFilter(CustomizationFilterBehaviour filter)
    {
        var type = filter.Type;
        foreach (var tab in FilterButtons) tab.UpdateStyle(tab.Type == type);
        UpdateItemList(SkinsManager.Instance.FetchSkins(skin => skin.SkinType == type && skin.Available));
        ManikinAnimatorBehaviour.SetSkinZoom(type);
    }

    void UpdateItemList(Skin[] skins)
    {
        // A type without skins leaves the previous cells in the list.
        if (skins.Length == 0) return;
        skinList.Show(skins, withStatus: false, ClickOnSkin);
        SetSelectedCell();
    }

    void SetSelectedCell()
    {
        // Each cell is compared with what the player wears for that cell's own skin type, so this
        // works for whichever tab is open.
        foreach (var cell in skinList.Cells) cell.UpdateStyle(cell.Skin!.RawName == Player.GetCurrentSkinRaw(cell.Skin.SkinType));
    }

    void ClickOnSkin(Skin skin)
    {
        MenuSound.Click();
        skinList.Select(skin);
        // The list works with raw names, but Player stores the version 2 form, so the name is
        // converted before it is assigned. Nothing is sent to the backend here.
        var name = SkinsManager.Instance.AsVersion2Name(skin.RawName);
        switch (skin.SkinType)
        {
            case SkinType.Head: Player.Head = name; break;
            case SkinType.Body: Player.Body = name; break;
            case SkinType.Legs: Player.Legs = name; break;
            case SkinType.Backpack: Player.Backpack = name; break;
        }
    }

    void OnEditClick()
    {
        MenuSound.Click();
        // Refilling from userName drops a too short text left over from an earlier edit.
        UserNameInputField.Text = userName;
        ShowEditor(true);
        UserNameInputField.SelectAll();
    }

    void OnEditingText(string text) => SaveNameButton.Opacity = text.Length >= MinNameLength ? 1 : TooShortOpacity;

    void OnSaveClick()
    {
        MenuSound.Click();
        EndInputName();
    }

    /// <summary>
    /// Reached from the save button, from the field's Ended event and from the final button, so it
    /// may run twice for one edit. Repeating it is harmless: it stores the same text again, or
    /// again ignores a short one.
    /// </summary>
    void EndInputName()
    {
        if (UserNameInputField.Text.Length >= MinNameLength) UserNameText.Show(userName = UserNameInputField.Text);
        ShowEditor(false);
    }

    void ShowEditor(bool isShown)
    {
        UserNameInputField.Active = SaveNameButton.Active = isShown;
        UserNameText.Active = EditNameButton.Active = !isShown;
    }

    /// <summary>After a failure the screen stays as it is, and the next click sends the request again.</summary>
    async Task OnFinishClick()
    {
        // Takes over a name still being typed, which CreateNewPlayer would otherwise miss because
        // it reads userName.
        EndInputName();
        // Succeeds turns the outcome into a bool, and returning here on false keeps the screen
        // open and the stream silent.
        if (!await Send(CreateNewPlayer()).Succeeds().EndWith(this)) return;
        NavigationItem.Close();
        creationSubject?.OnNext(Unit.Default);
    }

    async Task Send(PlayerProps props)
    {
        var reply = await Executor.ExecuteAsync<Meta.AuthResult>(new PutPlayerRequest(props));
        // The backend's version of the player replaces the local one. A reply without a player
        // leaves the local one as it is.
        if (reply?.Player is { } created) Player.UpdateValue(created, byPause: false);
    }

    PlayerProps CreateNewPlayer()
    {
        // The fallback is resolved once, so that BackpackSkin and the Skins list name the same
        // backpack.
        var backpack = Player.Backpack ?? ActorSkin.DefaultBackpack;
        string?[] outfit = [Player.Head, Player.Body, Player.Legs, backpack];
        // The four worn names are sent twice: as the outfit and as owned skins. Each skin gets a
        // new GUID on every call, so a repeated request carries different ids.
        return new()
        {
            Nickname = userName, HeadSkin = Player.Head, BodySkin = Player.Body, LegsSkin = Player.Legs, BackpackSkin = backpack,
            Skins = Array.ConvertAll(outfit, name => new Skin(Guid.NewGuid().ToString(), name!)),
        };
    }
}
