/*
 * Lays out a battle's ground objects in rows on a field, with a line of captioned figures in front
 * that each show one effect. Open adds the field, then LayOut, AddBoxes and AddMarks rent their
 * objects from RenderWorld, and AddFigures adds players to the scene. Rows are told apart by their
 * z, so a new row needs a z of its own.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>All that lies on a battle's ground, and the looping effects of figures.</summary>
public sealed class LootPage : BattleGroundPage
{
    public override string About => "loot, boxes, a trap, sprays and footprints; figures that burn, heal, hide or are shielded";

    public override double SecondsBeforeScreenshot => 2.3;

    public override void Open(Scene scene)
    {
        AddField(scene, land => land.Tree(new(10.6f, 0, -7.4f), Plants.Oak));
        LayOut(Props.Guns.Take(15), 9.5f, 2.35f);
        LayOut(Props.Guns.Skip(15), 6.4f, 2.25f);
        LayOut(Props.Things.Where(p => p.IsHeldLong), 3.5f, 2.6f);
        LayOut(Props.Things.Where(p => !p.IsHeldLong), 1, 2.4f);
        AddBoxes();
        AddMarks();
        AddFigures(scene);
    }

    static void LayOut(IEnumerable<Prop> props, float z, float gap)
    {
        // OfType drops props for which no item came back, before they are counted, so a row has no
        // holes. The array fixes the length for centring and keeps a second enumeration from
        // renting again.
        var items = props.Select(prop => RenderWorld.RentRenderItem(GameMeta.GetItemDef(prop.RootId))).OfType<RenderItem>().ToArray();
        foreach (var (i, item) in items.Index())
        {
            item.UseOnGround();
            // Centres the row on x = 0: 15 items at a gap of 2.35 run from -16.45 to 16.45.
            item.Root.Position = new((i - (items.Length - 1) / 2f) * gap, 0.1f, z);
        }
    }

    static void AddBoxes()
    {
        foreach (var (i, type) in new[] { DropBoxType.Player, DropBoxType.Chest, DropBoxType.Air }.Index())
        {
            var box = RenderWorld.RentDropBox(type)!;
            box.Root.Position = new(-12 + 3.6f * i, 0.1f, -2.6f);
            box.Initialize(new() { Progress = type == DropBoxType.Player ? 100 : 0 });
        }
    }

    static void AddMarks()
    {
        var trap = RenderWorld.RentRenderTrapWeapon(GameMeta.GetTrapItemDef())!;
        trap.Initialize(new());
        trap.Root.Position = new(-0.4f, 0.1f, -2.6f);
        trap.SetVisible(true);
        trap.StartDetonation(4, 2);

        RenderWorld.RentSpray().Render("Spray-Spray2", new(3.6f, 0.1f, -2.4f), isVip: false);
        RenderWorld.RentSpray().Render("Spray-Spray5", new(6.4f, 0.1f, -2.4f), isVip: true);
        // The remainder is taken first, then divided: z alternates between -2.4 and about -2.07,
        // which sets left and right feet apart, while x runs from 8.5 to 13.4.
        for (var i = 0; i < 8; i++)
            RenderWorld.RentPlayerStep().Play(new(8.5f + 0.7f * i, 0.01f, -2.4f + i % 2 / 3f), Directions.Euler(90, 90), 600, i % 2 == 1);
    }

    static void AddFigures(Scene scene)
    {
        var count = 0;
        Figure Add(string caption, SceneObject? effect = null)
        {
            // Arguments are evaluated from left to right, so the outfit uses count before it is
            // raised: the first figure gets outfit 40 at x = -10.5, the eighth 47 at 10.5.
            var figure = AddPlayer(scene, 40 + count, new(-10.5f + 3 * count++, 0, -6), 170);
            AddCaption(scene, caption, figure.Position - Vector3.UnitZ * 0.9f);
            // The effect is attached before it is switched on, so it starts at the figure.
            effect?.SetParent(figure);
            effect?.Active = true;
            return figure;
        }
        Add("plain");
        Add("burning", StatusEffects.Fire());
        Add("healing", StatusEffects.Healing());
        Add("gold", StatusEffects.Gold());
        Add("invisible", StatusEffects.Invisibility());
        Add("fading").Dissolve = 0.3f;
        ForceShieldEffect.AddTo(Add("shielded")).SetActive(true);
        Add("oneself").Layer = RenderLayers.LocalPlayer;
    }
}
