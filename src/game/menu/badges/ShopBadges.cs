using Game.Ui;

namespace Game.Menu;

/// <summary>Highlights the classic menu's shop button while a free blueprint waits.</summary>
public sealed class ShopButtonReflectorBehaviour : Component
{
    public required ShopReflectorBehaviour Reflector { get; init; }
    public required MenuButton Button { get; init; }

    protected override void Created() => Reflector.UpdateListener.Listen(this, Button.SetHighlighted);
}

/// <summary>Shows an object while a free blueprint waits.</summary>
public sealed class ShopSpawnerBehaviour : Component
{
    public required ShopReflectorBehaviour Reflector { get; init; }
    public required SceneObject Spawner { get; init; }

    protected override void Started() => Reflector.UpdateListener.Listen(this, isWaiting => Spawner.Active = isWaiting);
}
