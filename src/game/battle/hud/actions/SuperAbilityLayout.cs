using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Hud;

/// <summary>Holds the super ability's button, which stays hidden for a player without an ability.</summary>
public sealed class SuperAbilityLayout : Component
{
    public required SuperAbilityButton SuperAbilityButton { get; init; }

    public void Construct(RenderPlayer localRenderPlayer)
    {
        if (localRenderPlayer.HasSuperAbility) SuperAbilityButton.Construct(localRenderPlayer.SuperAbility!);
    }

    public void UpdatePoints(int points) => SuperAbilityButton.UpdatePoints(points);

    public void UpdateState(SuperAbilityState state) => SuperAbilityButton.UpdateSuperAbilityState(state);
}
