/*
 * Adds the parts of the rank badge to the home view's level button and connects them to a
 * MenuLevelReflectorBehaviour, which fills them from the player's data. The pictures start without
 * a sprite and the texts empty, so nothing here depends on the player being loaded. The reflector
 * sits on the button but also drives the experience bar, which is a child of the home view.
 */
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>Dresses the first view's level button: the rank's badge, the level, a bar of experience, and the reward that waits.</summary>
public static class RankBadgeView
{
    public static void AddTo(MenuFrame menu)
    {
        var button = menu.Home.LevelButton;
        var rank = new IconView("Rank", null, 92, Color.White);
        var level = new Heading("Number") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 24 };
        var experience = new Bar("Experience")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(300, -79), Size = new(158, 26),
            Color = Style.Experience, BlocksTouches = false,
        };
        var reward = new IconView("Reward", null, 58, Color.White);
        // Picture and mark share this parent, so the reflector shows or hides both with one
        // switch, and the mark itself can stay active.
        var waiting = new Element("Reward waits")
        {
            Anchor = Anchor.BottomLeft, AnchoredPosition = new(-20, -16), Size = new(58), Active = false,
            Children = { reward, new NewsMark { Active = true, AnchoredPosition = new(58, 52) } },
        };
        button.Face.Children.Add(rank);
        var animation = BounceWithBlinkAnimation.Build(button, button.Look.Radius);
        button.Children.Add(new Plate("Level")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(8, -14), Size = new(48, 36), Look = Style.Track, Children = { level },
        });
        button.Children.Add(waiting);
        // Placed relative to the home view and not the button. It does not block touches, so what
        // lies beneath it can still be tapped.
        menu.Home.Children.Add(experience);
        button.Add(new MenuLevelReflectorBehaviour
        {
            RankImage = rank, LevelText = level, Experience = experience,
            LevelReward = reward, RewardSpawner = waiting, RewardAnimation = animation,
        });
    }
}
