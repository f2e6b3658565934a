using Game.Backend;
using Game.Meta;
using Game.Ui;
using LocalBackend.Definitions;
using LocalBackend.People;

namespace LocalBackend.Endpoints;

/// <summary>The routes that read a player and change their own properties.</summary>
static class PlayerEndpoints
{
    const int LongestName = 32;
    const int MostNewItems = 500;

    public static void Map(Calls calls, PeopleDirectory people, GameDefinitions definitions, Accounting accounting)
    {
        calls.MapQuery("/player", (_, me) => accounting.Reply<AuthResult>(me));

        calls.MapQuery("/player/{id}", (request, _) =>
            new AuthResult { Player = people.Find(request.Route("id"))?.Profile ?? throw Refusal.NotFound("no such player") });

        calls.MapCommand("PUT", "/player", (request, me) =>
        {
            var props = Calls.Body<PlayerProps>(request);
            var player = me.Player;
            var wardrobe = new Wardrobe(definitions, player);
            // The skins come once, with the creation of the character; the name is free then and has its price later.
            // Character creation shows no errors, so a name of which nothing is left keeps the old one.
            if (wardrobe.GrantFirstChoice(props.Skins ?? [])) player.UserName = Name(props.Nickname) ?? player.UserName;
            wardrobe.Dress(props);
            if (props.Settings is { } settings) player.Settings = Checked(settings, player);
            return accounting.Reply<Game.Auth.AuthResult>(me);
        });

        calls.MapCommand("PUT", "/player/nickname", (request, me) =>
        {
            var name = Name(Calls.Body<NameWrapper>(request).Nickname) ?? throw Refusal.Malformed("a name has letters");
            if (name == me.Player.UserName) return accounting.Reply<AuthResult>(me); // a repeated request costs nothing
            if (me.Player.NicknameChangeCount >= definitions.Common.FreeNicknameChangesCount)
                accounting.Pay(me, definitions.Common.CostForChangeNickname);
            me.Player.NicknameChangeCount++;
            me.Player.UserName = name;
            return accounting.Reply<AuthResult>(me);
        });

        calls.MapCommand("PUT", "/player/choosed_bullet", (request, me) =>
        {
            var bullet = Calls.Body<ColoredBulletWrapper>(request).ChoosedBullet ?? "";
            if (bullet is not ("" or ColoredBullet.DefaultId) && !me.Player.ColoredBullets!.Contains(bullet))
                throw Refusal.WrongState("not owned");
            me.Player.ChoosedBullet = bullet;
            return accounting.Reply<AuthResult>(me);
        });

        calls.MapCommand("PUT", "/player/choosed_abilities", (request, me) =>
        {
            var chosen = Calls.Body<SuperAbilityWrapper>(request).Abilities ?? [];
            var level = definitions.LevelAt(me.Player.Experience);
            foreach (var id in chosen)
            {
                var ability = Array.Find(definitions.Settings.SuperAbilities, a => a.Id == id) ?? throw Refusal.NotFound("no such ability");
                if (ability.ProgressLevel > level) throw Refusal.WrongState("not open at this level");
            }
            me.Player.SuperAbilities = [.. chosen];
            return accounting.Reply<AuthResult>(me);
        });
    }

    static RemotePrefs Checked(RemotePrefs settings, Player player)
    {
        if (settings.SlotTokens is not { Count: RemotePrefs.CountSlot } slots)
            throw Refusal.Malformed($"there are {RemotePrefs.CountSlot} slots");
        var cards = slots.Where(id => id != RemotePrefs.EmptySlot).Select(id => Accounting.CardOf(player, id)).ToList();
        if (cards.Exists(card => card is null or { IsBasic: true })) throw Refusal.WrongState("a slot holds a weapon that is not owned");
        if (cards.Distinct().Count() < cards.Count) throw Refusal.WrongState("two slots hold the same weapon");
        if (settings.NewItems?.Length > MostNewItems) throw Refusal.Malformed("too many new items");
        return settings;
    }

    /// <summary>
    /// Any text a person may type, without control characters and without the brackets of tags, which labels would obey. A long one is
    /// cut. Returns null when nothing is left.
    /// </summary>
    static string? Name(string? name)
    {
        var clean = string.Concat((name ?? "").Where(c => !char.IsControl(c) && c is not ('<' or '>'))).Trim();
        // Only computer-run players carry the mark. Removing one may join the text around it to another.
        while (clean.Contains(Population.BotMark.Trim(), StringComparison.OrdinalIgnoreCase))
            clean = clean.Replace(Population.BotMark.Trim(), "", StringComparison.OrdinalIgnoreCase).Trim();
        if (clean == "") return null;
        if (clean.Length <= LongestName) return clean;
        return clean[..(char.IsHighSurrogate(clean[LongestName - 1]) ? LongestName - 1 : LongestName)];
    }
}
