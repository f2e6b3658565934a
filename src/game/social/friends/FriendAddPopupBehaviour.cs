/*
 * Runs the invitation popup as three states, of which SetState shows one layout at a time. Open
 * starts in Adding with an empty field, and OnCodeChanged enables the add button only at the full
 * code length. SendInvite then leads to Invited or ErrorInvited, depending on the request's
 * outcome. Retry goes back to Adding with the typed code still in the field.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Social;

/// <summary>The popup that invites a player by code, and says what came of it.</summary>
public sealed class FriendAddPopupBehaviour : UiNavogationItemBehaviour
{
    public enum State { Adding, Invited, ErrorInvited }

    /// <summary>
    /// The first two are matched against the error's TypeError, the third against its Name.
    /// </summary>
    public const string Duplicate = "DUPLICATE_ERROR", AnreadyInFriend = "INVALID_STATE", ConsistencyError = "ConsistencyError";
    public const float AddingHeight = 650, ResultHeight = 500;

    public required Element Window { get; init; }
    public required SceneObject AddingLayout { get; init; }
    public required SceneObject InvitedLayout { get; init; }
    public required SceneObject DontInvitedInvitedLayout { get; init; }
    public required SceneObject NotEnoughObject { get; init; }
    public required TextField CodeField { get; init; }
    public required Label InvitedText { get; init; }
    public required Label ErrorText { get; init; }
    public required Button AddButton { get; init; }
    public required Button EditButton { get; init; }
    public required Button RetryButton { get; init; }
    public required IReadOnlyList<Button> CloseButtons { get; init; }

    public override void Open()
    {
        base.Open();
        CodeField.MaxLength = MetaManager.Instance.MetaPlayer.Code?.Length ?? 0; // all codes are equally long
        CodeField.Text = "";
        // Called directly, so that the button and the hint are reset even if the field was empty
        // already and reports no change.
        OnCodeChanged("");
        SetState(State.Adding);
    }

    protected override void Created()
    {
        CodeField.Changed.Listen(this, OnCodeChanged);
        // Submitting from the field goes through the button, so a code of the wrong length is not
        // sent this way either.
        CodeField.Submitted.Where(_ => AddButton.IsInteractable).Listen(this, _ => AddButton.Click());
        On(AddButton, SendInvite);
        On(EditButton, () => Interface.Focus = CodeField);
        On(RetryButton, () => SetState(State.Adding));
        foreach (var button in CloseButtons) On(button, Close);
    }

    void On(Button button, Action action) => button.Clicked.Listen(this, _ =>
    {
        MenuSound.Click();
        action();
    });

    void OnCodeChanged(string code)
    {
        // With an own code of 6 characters, 5 typed ones disable the button and show the hint, 6
        // enable it, and an empty field disables it without a hint. While the player's own code is
        // null, no length matches.
        AddButton.Interactable = code.Length == MetaManager.Instance.MetaPlayer.Code?.Length;
        NotEnoughObject.Active = !AddButton.Interactable && code.Length > 0;
    }

    void SendInvite()
    {
        if (CodeField.Text.Length == 0) return;
        // Codes may be typed in lower case. The invariant conversion keeps the result independent
        // of the device's language.
        Executor.Execute<InviteResult>(new GetFriendsInviteRequest(CodeField.Text.ToUpperInvariant()))
            .AsProcessView(SceneType.Menu)
            .Subscribe(ShowInvited, ShowError)
            .EndWith(this);
    }

    void ShowInvited(InviteResult? reply)
    {
        InvitedText.Text = string.Format(GetString("Invite to {0} send"), SocialTexts.Highlight(reply?.Player?.UserName));
        SetState(State.Invited);
    }

    void ShowError(Exception failure)
    {
        // A failure that is no HttpException gives null here and ends in the default text below,
        // as does an unknown TypeError.
        var error = (failure as HttpException)?.GetErrorMessage();
        ErrorText.Text = error?.TypeError switch
        {
            Duplicate => GetString("The invitation has already been sent"),
            AnreadyInFriend => GetString("The player is already friend"),
            _ => string.Format(GetString("Player with {0} can't be found"), SocialTexts.Highlight(GetString("This code").ToLower()))
                + (error?.Name == ConsistencyError ? '\n' + GetString("The code is not correct") : ""),
        };
        SetState(State.ErrorInvited);
    }

    void SetState(State state)
    {
        AddingLayout.Active = state == State.Adding;
        InvitedLayout.Active = state == State.Invited;
        DontInvitedInvitedLayout.Active = state == State.ErrorInvited;
        Window.Height = state == State.Adding ? AddingHeight : ResultHeight;
        // Selects the old code after a retry, so that typing replaces it. The layout is made
        // active first.
        if (state == State.Adding) CodeField.SelectAll();
    }
}
