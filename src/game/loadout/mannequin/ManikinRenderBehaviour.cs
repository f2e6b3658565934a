using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Keeps the mannequin dressed like the player model, with the spray on its board and a weapon in its hand.</summary>
public sealed class ManikinRenderBehaviour : MetaReflectorBehaviour
{
    static ManikinRenderBehaviour? instance;

    readonly RenderPlayerSkin skin = new();
    ItemDef? weaponDef;

    static ManikinRenderBehaviour() => GameLoop.ResetParts += () =>
    {
        instance = null;
        IsAutoWeaponChange = true;
    };

    /// <summary>While false, a change of screen leaves the hand alone.</summary>
    public static bool IsAutoWeaponChange { get; set; } = true;

    public required Figure SkinRoot { get; init; }
    public required WorldSprite SpaySprite { get; init; }
    public required SceneObject OrbEffect { get; init; }

    /// <summary>An empty id empties the hand.</summary>
    public static void SetWeapon(string? itemId) => SetWeapon(string.IsNullOrEmpty(itemId) ? null : GameMeta.GetItemDef(itemId));

    public static void SetWeapon(ItemDef? def)
    {
        if (!instance.Exists()) return;
        var hand = instance.SkinRoot.Grip;
        hand.DestroyChildren();
        ManikinAnimatorBehaviour.SetWeaponPose(def);
        if (AssetsStorage.GetRenderItem(def)?.Clone(hand) is not { } model) return;
        if (model.Get<RenderGunWeapon>() is not { } gun)
        {
            model.Destroy();
            return;
        }
        gun.UseAsActive();
        gun.UseTrueSize();
        gun.SetLayer(RenderLayers.Default);
    }

    protected override void Created()
    {
        instance = this;
        Init(p => p.Head, p => p, OnSkinsUpdate);
        Init(p => p.Body, p => p, OnSkinsUpdate);
        Init(p => p.Legs, p => p, OnSkinsUpdate);
        Init(p => p.Spray, p => p, OnSkinsUpdate);
        Init(p => p.Backpack, p => p, OnSkinsUpdate);
        Init(p => p.Suit, p => p, OnSkinsUpdate);
        Init(p => p.Skins, p => p, OnSkinsUpdate);
        Init(p => p.Statuses, p => p.Statuses?.ToArray(), statuses => OrbEffect.Active = statuses.HasGold());
    }

    protected override void Started() => ManikinFlagsChangeBehaviour.StateListener.Listen(this, OnStateChanged);

    void OnSkinsUpdate(MetaPlayer player)
    {
        skin.Apply(ActorSkin.From(player), SkinRoot);
        SpaySprite.Sprite = SkinsManager.FetchSprite(SkinTypeExtensions.SprayType, player.Spray);
    }

    /// <summary>The weapon of a random card stays in the hand from screen to screen, until one of them hides it.</summary>
    void OnStateChanged(ManikinStates state)
    {
        if (!IsAutoWeaponChange) return;
        weaponDef = state is ManikinStates.Hide or ManikinStates.Promotion ? null : weaponDef ?? Player.Cards.RandomElement()?.Item;
        SetWeapon(weaponDef);
    }
}
