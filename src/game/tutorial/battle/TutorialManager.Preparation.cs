using System.Numerics;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content.Maps.Camp;
using Game.Ui;

namespace Game.Tutorial;

// Behind the loading screen: waits for the avatar, and hides what the phases introduce.
public sealed partial class TutorialManager
{
    const int EnemyGunId = 100, EnemyBullets = 100;

    static readonly Vector3 hiddenZombiePosition = new(50);

    RenderPlayer localPlayer = null!;
    CampTriggers triggers = null!;

    /// <summary>What the camera follows during the opening flight.</summary>
    SceneObject stickObject = null!;

    Player Player => localPlayer.Player!;

    async Task PrepareTutorial()
    {
        await Initialize();
        stickObject = Object.AddChild("Camera target");
        stickObject.Position = settings.CameraStartPoint;
        camera.SetTarget(stickObject);
        uiBehaviour.HideUi();
        uiBehaviour.InventoryLayout.IsNoticeTextActive = false;
        foreach (var zombie in RenderWorld.GetRenderZombies())
        {
            zombie.Object.Active = false;
            zombie.Dissolve(invisible: true, 0);
            zombie.Root.Position = hiddenZombiePosition;
        }
        PrepareEnemy(RenderWorld.GetRenderPlayers().First(player => player != localPlayer));
    }

    async Task Initialize()
    {
        // A match that cannot start says why on the HUD, which lies below the loading screen.
        uiBehaviour.OverlayLayout.MenuButton.WhenShown(tutorialUiBehaviour.HideLoadingScreen);
        await Wait.Until(() => RenderWorld.TryGetRenderPlayer(HiveMemory.LocalIdentity, out localPlayer!));
        triggers = Scenes.FindComponent<CampTriggers>()!;
        await Wait.NextFrame();
    }

    /// <summary>Puts the second player on the tower, as the instructor. That player exists only to keep the match open.</summary>
    void PrepareEnemy(RenderPlayer enemy)
    {
        enemy.ResetTransformStates(); // stops the snapshots from moving the avatar
        enemy.IsZombieTeam = true;
        enemy.OverHead.PlayerInfoRoot.Active = false; // a red health bar would mark it as a target
        enemy.Player!.AddItem(DollSlotType.Gun1, new(EnemyGunId, TutorialSettings.EnemyGunDefIndex, EnemyBullets));
        enemy.Player!.ActiveWeaponId = EnemyGunId;
        enemy.InitializeTransform(settings.EnemyPostion, FacingPlayer(enemy.Position));
    }

    Quaternion FacingPlayer(Vector3 from) => Directions.LookRotation((localPlayer.Position - from).OnGround());
}
