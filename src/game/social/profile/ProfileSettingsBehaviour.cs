/*
 * Runs the nickname editor and shows the account's id. Edit opens the field, ShowEditing fits the
 * controls to isEditing and the length of the text, and Save closes the field and passes a usable
 * new name to Change. Change settles the price, by a free change, a confirmed purchase or a trip
 * to the shop, and Send brings the name to the backend and the reply into Player. The Init
 * bindings then refresh the name and the count of free changes.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Meta;
using Game.Shell;
using Game.Shop;
using Game.Ui;
using static Game.Ui.PopupButtonsBehaviour;

namespace Game.Social;

/// <summary>The profile's nickname with its editing, and the account's id.</summary>
public sealed class ProfileSettingsBehaviour : MetaReflectorBehaviour
{
    public const float MinWidthEditText = 150, MaxWidthEditText = 960;
    /// <summary>
    /// Shorter names can be typed but not saved; both the save button and Save check this.
    /// </summary>
    public const int MinNameLength = 3;

    bool isEditing;

    public required PlayerNameText UserNameText { get; init; }
    public required TextField UserNameInputField { get; init; }
    public required Button EditButton { get; init; }
    public required Button SaveNameButton { get; init; }
    public required SceneObject FakeSaveNameIconObject { get; init; }
    public required Label UserIdText { get; init; }
    public required Button CopyUserIdButton { get; init; }
    public required Label PlayerHpText { get; init; }
    public required Label FreeChangeText { get; init; }
    public required AmountView RenamePrice { get; init; }
    public required Label SkillPointsText { get; init; }

    /// <summary>
    /// This and the price below need the meta settings to be loaded before they are read.
    /// </summary>
    static int MaxFreeCount => MetaSettings.Settings!.CommonSettings!.FreeNicknameChangesCount;

    static int CountHardForChange => MetaSettings.Settings!.CommonSettings!.CostForChangeNickname;

    static string? UserId => AuthorizationManager.Instance.CurrentAccount?.Id;

    /// <summary>
    /// With 2 free changes, counts 0 and 1 are free, and from count 2 on a change costs hard
    /// currency.
    /// </summary>
    bool CanFreeChangeUserName => Player.NicknameChangeCount < MaxFreeCount;

    protected override void Created()
    {
        EditButton.Clicked.Listen(this, _ => Edit());
        SaveNameButton.Clicked.Listen(this, _ => Save());
        UserNameInputField.Ended.Listen(this, _ => Save());
        UserNameInputField.Changed.Listen(this, _ => ShowEditing());
        CopyUserIdButton.Clicked.Listen(this, _ => CopyUserId());
        RenamePrice.Number.Text = "x" + Currency.Hard.AmountText(CountHardForChange);
        PlayerHpText.Text = GetString("Player HP").ToUpper();
        // Starts with the field hidden and the name shown, as isEditing is still false.
        ShowEditing();

        Init(p => p.UserName, p => p.UserName, UserNameText.Show);
        Init(p => p.NicknameChangeCount, p => p.NicknameChangeCount, ShowFreeChanges);
        // Skill points are shown, and bound at all, only on the development server.
        SkillPointsText.Active = Servers.Instance.MetaType == Servers.Meta.Development;
        if (SkillPointsText.Active)
            Init(p => p.SkillPoints, p => p.SkillPoints, points => SkillPointsText.Text = $"SKILLPOINTS : {points}");
    }

    protected override void Enabled()
    {
        // Read at each enabling, so another account's id appears the next time. Without an account
        // the former text stays.
        if (UserId is { } id) UserIdText.Text = $"{GetString("User")} {GetString("Id").ToUpper()}: {id}";
    }

    void CopyUserId()
    {
        MenuSound.Click();
        Keyboard.Clipboard = UserId ?? "";
        Style.Pop(UserIdText, 0.04f);
    }

    void ShowFreeChanges(int count)
    {
        // With 3 free changes and 1 used it shows 2; once all 3 are used, the price takes its
        // place.
        FreeChangeText.Text = $"{GetString("Free nickname changes left")}: {MaxFreeCount - count}";
        FreeChangeText.Active = CanFreeChangeUserName;
        RenamePrice.Active = !CanFreeChangeUserName;
    }

    void Edit()
    {
        MenuSound.Click();
        isEditing = true;
        // Filled before ShowEditing, which takes the field's width and the state of the save
        // button from this text.
        UserNameInputField.Text = Player.UserName ?? "";
        ShowEditing();
        UserNameInputField.SelectAll();
    }

    void ShowEditing()
    {
        var length = UserNameInputField.Text.Length;
        UserNameText.Active = EditButton.Active = !isEditing;
        UserNameInputField.Active = isEditing;
        // Follows the text within limits: a preferred width of 40 becomes 150, and 1200 becomes
        // 960.
        UserNameInputField.Width = Math.Clamp(UserNameInputField.PreferredWidth, MinWidthEditText, MaxWidthEditText);
        // While editing, an empty text shows the fake icon, 1 or 2 characters show a save button
        // that cannot be pressed, and 3 or more free it.
        SaveNameButton.Active = isEditing && length > 0;
        FakeSaveNameIconObject.Active = isEditing && length == 0;
        SaveNameButton.Interactable = length >= MinNameLength;
    }

    // A click on the save button ends the editing too, and so does hiding the field here: one edit must make one change.
    void Save()
    {
        if (!isEditing) return;
        // Cleared before ShowEditing hides the field, so a Save raised by the hiding returns at
        // the check above.
        isEditing = false;
        MenuSound.Click();
        ShowEditing();
        var name = UserNameInputField.Text;
        // A name that is too short or unchanged is dropped, and the old one is simply shown again.
        if (name.Length >= MinNameLength && name != Player.UserName) Change(name).Forget();
    }

    async Task Change(string name)
    {
        // Applies when the free changes are used up and the balance is below the price. The shop
        // is given the full price, not the shortfall, and the typed name is not sent after a
        // purchase, so the player has to enter it again.
        if (!CanFreeChangeUserName && Player.Hard < CountHardForChange)
        {
            var shop = RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour;
            shop?.NavigateToBuyCurrency(ProductType.Hard, CountHardForChange)
                .Where(isBought => isBought)
                .Listen(this, _ => shop.NavigateTo(ProductType.Hard));
            return;
        }

        // Until the reply has counted this change, a further one would pass for a free one.
        EditButton.Interactable = false;
        // Shows the new name ahead of the reply. The same call after the request takes the name
        // from Player: the new one if the reply was applied, the old one after a declined purchase
        // or a failure.
        UserNameText.Show(name);
        // A free change skips the popup. Succeeds turns a failed request into a plain result, so
        // the name and the edit button are still restored below.
        if (CanFreeChangeUserName || await ConfirmPurchase()) await Send(name).Succeeds().EndWith(this);
        UserNameText.Show(Player.UserName);
        EditButton.Interactable = true;
    }

    /// <summary>
    /// Awaiting a sequence that ends without a value throws, so DefaultIfEmpty turns a popup closed
    /// without an answer into false, which counts as a no.
    /// </summary>
    static IObservable<bool> ConfirmPurchase()
    {
        var (yes, no) = (GetString("Yes").ToUpper(), GetString("No thanks").ToUpper());
        return new MakeSurePopupObservable(SceneType.Menu, popup =>
        {
            popup.TitleText = GetString("Are you sure?").ToUpper();
            popup.BodyText = GetString("Are you sure you want to make purchase?");
            popup.DescriptionText = "";
            popup.OutSideTapClose = false;
            popup.InitButtons(new ButtonConfig(no), new ButtonConfig(yes, ButtonTypeStyle.Yellow));
            popup.CancelButton = no;
        }, yes).DefaultIfEmpty();
    }

    async Task Send(string name)
    {
        // Without a reply, neither the player's data nor the analytics are changed.
        if (await Executor.ExecuteAsync<AuthResult>(new PutNameRequest(new() { Nickname = name })) is not { } reply) return;
        Player.UpdateNameValue(reply);
        AnalyticsWrapper.Event(Analytics.Other.ChangeName);
        AnalyticsWrapper.Property(Analytics.Properties.Name, reply.Player?.UserName, AnalyticsWrapper.Default);
    }
}
