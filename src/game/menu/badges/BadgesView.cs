using Game.Loadout;
using Game.Ui;

namespace Game.Menu;

/// <summary>The marks that point at what waits for the player: on the town's buildings and on the shop's button.</summary>
public static class BadgesView
{
    public static void AddTo(MenuFrame menu)
    {
        // It also resets yesterday's daily boxes, so it runs in both layouts and behind every screen.
        var shop = menu.Services.Add(new ShopReflectorBehaviour());
        if (menu.Town is not { } town) return;

        var gift = new NewsMark("FreeBlueprint");
        menu.Home.ShopButton.Children.Add(gift);
        menu.Home.Add(new ShopSpawnerBehaviour { Reflector = shop, Spawner = gift });
        menu.Home.Add(new ArsenalBuildCardReflector
        {
            Bubble = town.Armory.NavigateBubble, Animation = town.Armory.Animation, Slots = menu.Find<SlotsColectionReflectorBehaviour>(),
        });
        menu.Home.Add(new SkillBuildReflector { Bubble = town.Skills.NavigateBubble, Animation = town.Skills.Animation });
        menu.Home.Add(new SkinBuildReflector { Bubble = town.Home.NavigateBubble });
    }
}
