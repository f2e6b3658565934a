/*
 * Builds the element tree of a reward cell and hands its parts to a new
 * BattlePassElementBehaviour, which later decides which of them show. The order of the face's
 * children is the paint order, so the shade covers the pictures but not the amounts, and the check
 * mark lies above the flash. Both animator states go through the local Pose, so each sets the tag,
 * the flash and the mark in full.
 */
using System.Numerics;
using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;
using static Game.Progression.BattlePassElementBehaviour;

namespace Game.Progression;

/// <summary>The look of one level's reward in one pass.</summary>
public static class LevelCellView
{
    public static readonly Vector2 Size = new(218, 244);

    public static BattlePassElementBehaviour Build(bool isElite)
    {
        static IconView Picture(string name, float side, float x = 0, float y = 0) =>
            new(name, null, side, Color.White) { AnchoredPosition = new(x, y) };
        static Plate Cover(string name, Color color) =>
            new(name) { Anchor = Anchor.Fill, Look = Style.Veil with { Top = color, Bottom = color } };

        IconView skin = Picture("Skin", 190, y: -4), other = Picture("Other", 170, y: 6);
        // The combined layout needs two pictures of its own. They go into SkinIcons and OtherIcons
        // beside the single ones, and so get the same sprites.
        IconView pairedSkin = Picture("Skin", 190, -22, -4), pairedOther = Picture("Other", 110, 46, -54);
        var pair = new Element("Combined") { Anchor = Anchor.Fill, Children = { pairedSkin, pairedOther } };
        AmountView hard = new("Hard", Pictures.Currencies[Currency.Hard], 26), soft = new("Soft", Pictures.Currencies[Currency.Soft], 26);
        var amounts = new Column("Amounts") { Anchor = Anchor.BottomEdge, Y = 10, FitHeight = true, Children = { hard, soft } };
        var tag = new GetTag { Anchor = Anchor.Top with { Pivot = new(0.5f) }, Y = -14 };
        var rays = new Image("Rays") { Sprite = Sunburst.White, Size = new(Size.X), Y = 10 };
        var highlight = new Element("Highlight") { Anchor = Anchor.Fill, Children = { new SelectionFrame { Active = true }, tag } };
        Plate overlay = Cover("Overlay", default), flash = Cover("Flash", Color.White);
        var padlock = new IconView("padlock", 44) { Anchor = Anchor.TopRight, AnchoredPosition = new(-10, -12) };
        var taken = new CheckMark("Taken", 56);
        var look = Style.Of(isElite ? RarityToken.Rare : RarityToken.Uncommon);
        var cell = new PlateButton(isElite ? "EliteCell" : "FreeCell", look)
        {
            Size = Size, Face = { Children = { rays, skin, other, pair, overlay, amounts, highlight, padlock, flash, taken } },
        };
        // The animator starts disabled and sets no pose, so without this the white flash would
        // cover the cell.
        flash.Opacity = 0;

        var animator = cell.Add(new Animator { IsEnabled = false });
        // The half sine starts and ends at 0, which lets the ready loop repeat without a jump in
        // the tag's scale.
        animator.Base
            .Add(new(AvailableState, 1.2f, (in m) => Pose(MathF.Sin(m.Progress * MathF.PI), stamp: 1)) { End = AnimationEnd.Loops })
            .Add(new(DoneTrigger, 0.7f, (in m) => Pose(pulse: 0, stamp: m.Progress)))
            .Otherwise(AvailableState)
            .On(DoneTrigger, DoneTrigger, fade: 0);
        return cell.Add(new BattlePassElementBehaviour
        {
            Button = cell, RewardLook = look, SkinReward = skin, OtherReward = other, CombinedLayout = pair,
            SkinIcons = [skin, pairedSkin], OtherIcons = [other, pairedOther], HardAmount = hard, SoftAmount = soft,
            TakenMark = taken, LockImage = padlock, Overlay = overlay, Glow = rays, Highlight = highlight, Animator = animator,
        });

        void Pose(float pulse, float stamp)
        {
            tag.Scale = 1 + 0.08f * pulse;
            // As stamp runs from 0 to 1, the flash fades from 0.8 to 0 and the mark shrinks from
            // 2.5 times its size to 1. The ready state holds stamp at 1, where both are at rest.
            flash.Opacity = 0.8f * (1 - stamp);
            taken.Scale = 1 + 1.5f * (1 - Curves.OutCubic(stamp));
        }
    }
}
