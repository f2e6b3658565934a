/*
 * Connects the season pass and its daily tasks to HTTP. Each handler asks accounting for the
 * player's season and calls one operation on it, so the rules of the pass lie there and not here.
 * Handlers that change the player build their reply after the operation, so that it is made from
 * the new state.
 */
using Game.Meta;
using Game.PassModels;
using Game.Progression;

namespace LocalBackend.Endpoints;

/// <summary>The routes of the season pass and its daily tasks.</summary>
static class SeasonEndpoints
{
    public static void Map(Calls calls, Accounting accounting)
    {
        calls.MapQuery("/lineBattlePass/seasons", (_, me) => accounting.SeasonOf(me).List());

        calls.MapCommand("GET", "/lineBattlePass/reward/{level}", (request, me) =>
        {
            // The rewards are taken before the reply is built and then attached to it, so the
            // client gets both the gain and the state after it.
            var rewards = accounting.SeasonOf(me).Take(request.Route("level"));
            var reply = accounting.Reply<AuthResult>(me);
            reply.Rewards = rewards;
            return reply;
        });

        calls.MapCommand("PUT", "/lineBattlePass/seasons/extend/{id}", (request, me) =>
        {
            accounting.SeasonOf(me).Extend(request.Route("id"));
            return accounting.Reply<AuthResult>(me);
        });

        calls.MapCommand("GET", "/lineBattlePass/seasons/finish/{id}",
            (request, me) => new FinishSeasonWrapper { Reward = accounting.SeasonOf(me).Finish(request.Route("id")) });

        // The body names the points, but only the task's own can be trusted.
        calls.MapCommand("POST", "/lineBattlePass/tasks/{id}/points", (request, me) =>
        {
            accounting.SeasonOf(me).Claim(request.Route("id"));
            // The client expects this particular status, and the null result means there is no
            // body to send.
            request.HttpContext.Response.StatusCode = PostTaskPointsRequest.SuccessCode;
            return null;
        });

        // The two skip routes differ only in their last path segment. Each handler captures its
        // own key, which later tells whether the skip is for an advert.
        foreach (var key in (string[])[PutTaskRequest.HardKey, PutTaskRequest.AdKey])
            calls.MapCommand("PUT", "/lineBattlePass/tasks/" + key, (request, me) =>
            {
                accounting.SeasonOf(me).Skip(Calls.Body<TaskSkipWrapper>(request).TaskId, isForAdvert: key == PutTaskRequest.AdKey);
                return accounting.Reply<AuthResult>(me);
            });
    }
}
