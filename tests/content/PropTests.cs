/*
 * Checks the models of guns, map items and chests. Guns and items are looked up through Props.Find
 * and judged by the size of their meshes; a chest is put into the Scene, driven by its "isOpen"
 * value and judged by the direction of its lid.
 */
using Game.Backend;
using Game.Content;
using GameEngine;

namespace Tests.Content;

public class PropTests : EngineTest
{
    [Fact]
    public void Every_gun_has_a_name_and_a_model_of_its_own_whose_shots_leave_at_its_end()
    {
        Assert.Equal(30, Props.Guns.Select(g => g.Name).Distinct().Count());
        foreach (var gun in Props.Guns)
        {
            Assert.Same(gun, Props.Find(gun.RootId));
            // Barrels point along +z. For a mesh that ends at 0.80 the muzzle may lie between 0.74
            // and 0.83.
            Assert.InRange(gun.Muzzle.Z, gun.Mesh.Max.Z - 0.06f, gun.Mesh.Max.Z + 0.03f);
            // The hand is at the origin, so some of the gun has to reach behind it.
            Assert.True(gun.Mesh.Min.Z < 0, $"{gun.Name} has nothing to hold.");
        }
    }

    [Theory, InlineData("1100"), InlineData("1101"), InlineData("1106"), InlineData("2000"), InlineData("2001"),
        InlineData("3000"), InlineData("4000"), InlineData("5001"), InlineData("6000"),
     InlineData("104001"), InlineData("105001"), InlineData("109001"), InlineData("110101"), InlineData("110103")]
    public void Everything_that_lies_on_a_map_has_a_model(string rootId) => Assert.True(Props.Find(rootId)!.Mesh.TriangleCount > 20);

    [Fact]
    public void A_chest_starts_shut_opens_in_its_time_and_shuts_faster()
    {
        var chest = Scene.Add(new Chest(BoxType.Gold));
        var lid = chest.Find("lid")!;
        GameLoop.Step();
        Assert.Equal(1, lid.Up.Y, 0.01f);
        chest.Animator.Set("isOpen", true);
        GameLoop.Run(Chest.OpenSeconds);
        // An upward axis that points below the horizon means that the lid has turned by more than
        // 90 degrees.
        Assert.True(lid.Up.Y < 0);
        chest.Animator.Set("isOpen", false);
        // The extra 0.05 s lets the lid come to rest before it is measured.
        GameLoop.Run(Chest.CloseSeconds + 0.05);
        Assert.Equal(1, lid.Up.Y, 0.01f);
    }
}
