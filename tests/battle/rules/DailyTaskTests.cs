/*
 * Plays one match in which player 1 does what the sample daily tasks ask for, then computes his
 * result and compares its statistics with the task types. Do dispatches an action and lets 3.1
 * seconds pass, so timed actions such as assembling or trapping finish before the next begins.
 * Meet brings up the next enemy: six guns, a blow, a grenade and a trap use up ids 2 to 10, which
 * leaves player 1 as the winner.
 */
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using Workbench;
using Workbench.Bench.Battle;
using Action = Game.Battle.Core.Action;

namespace Tests.Battle.Rules;

public class DailyTaskTests : RulesTest
{
    /// <summary>Player 1 does everything that tasks ask for, and wins. A task that is not counted could never be done.</summary>
    [Fact]
    public void A_match_counts_every_daily_task()
    {
        string[] guns =
        [
            BareDefinitions.Pistol, BareDefinitions.Shotgun, BareDefinitions.Smg, BareDefinitions.Assault, BareDefinitions.Sniper,
            BareDefinitions.MachineGun,
        ];
        // Shots must not miss by chance, since each enemy is shot at only once. This is set before
        // the match begins.
        foreach (var gun in guns) Def(gun).AccuracyRate = 1;
        Begin(players: 10);
        // Two positions 10 apart give a walked distance to count, and leave him at x = 10, where
        // the items are laid.
        Walk(0);
        Walk(10);
        foreach (var id in (string[])[guns[0], ItemDef.ArmorDefId, ItemDef.Resource1DefId, ItemDef.Resource2DefId, ItemDef.MedKitDefId])
            Do(new TakeAction(1, Lay(id, 10, 0, value: 1).Id, 0));
        foreach (var formula in (string[])["craft4", "medkit", "grenade", "trap"])
            Do(new AssembleAction(1, ProgressState.Start, formula));

        byte enemy = 1;
        foreach (var gun in guns)
        {
            Meet();
            GiveInHand(1, gun);
            Do(new GunAction(1, new(GunInput.State.AimFire)));
            Do(new GunAction(1, default));
        }
        Meet();
        Do(new MeleeAction(1));
        Meet();
        Do(new ThrowAction(1, Give(1, ItemDef.ThrowableDefId, DollSlotType.Grenade).Id, new(10, 1), 100));
        Meet();
        Do(new TrapAction(1, ProgressState.Start, Give(1, ItemDef.TrapDefId, DollSlotType.Trap).Id, new(10, 1)));
        Do(new ConsumeAction(1, Give(1, ItemDef.MedKitDefId, DollSlotType.MedKit).Id, ProgressState.Start));

        var counted = GameResultCalculator.Calculate(new(1, Rules, Rules.Tracker, Rules.Kills, new()))!.Statistics;
        var tasks = SampleMatches.Definitions.TaskPools.SelectMany(pool => pool).Select(task => task.Type);
        // What remains after Except are the task types without a positive value, so a failure
        // names them.
        Assert.Empty(tasks.Except(counted.Where(statistic => statistic.Value > 0).Select(statistic => statistic.Key)));

        void Walk(float x) => Rules.Dispatch(new OrientationAction(1, new(new(x, 0, 0), default, default)));
        void Meet() => Put(++enemy, 10, 1).Health = 1;
        void Do(Action action)
        {
            Rules.Dispatch(action);
            Match.Run(3.1);
        }
    }
}
