using System.Numerics;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>What the local player has to do with a hit, which decides how it sounds.</summary>
public enum HitRole { Bystander, Attacker, Victim }

/// <summary>A number that flies off an actor who was hit or healed, with the sound of the hit or the miss.</summary>
public sealed class RenderDamageText : Component
{
    const float DisableTime = 1, Speed = 3, Distance = 3.5f;

    /// <summary>The distance between successive numbers as a share of the whole width, and that between the rows in text heights.</summary>
    const float SideStep = 0.64f, RowHeight = 1.2f;

    /// <summary>Other players' fights are heard, but softly.</summary>
    const float SoundRange = 32, BystanderVolume = 0.4f;

    const float DefaultTextSize = 4, CriticalDamageTextMultiplier = 1.2f, MissTextMultiplier = 0.8f;
    const float DotDamageTextMultiplier = 1.1f, DotHealthTextMultiplier = 1.5f;
    const float TakenTextMultiplier = 1.4f;

    /// <summary>Map units for each point of a text size.</summary>
    public const float UnitsPerPoint = 0.17f;

    static readonly Color yellow = new(255, 235, 4), red = new(255, 0, 0), burn = new(255, 204, 0), heal = new(107, 255, 61);
    static readonly Color takenOutline = Color.Rgb(0x7A0014);
    static string? missText;
    static int count;

    Vector3 nextPosition;
    double startTime;
    bool isReady;

    static RenderDamageText() => GameLoop.ResetParts += () =>
    {
        missText = null;
        count = 0;
    };

    public required WorldLabel Text { get; init; }
    public required AudioSource AudioSource { get; init; }

    static string MissText => missText ??= GetString("MISS");

    /// <summary>Paints the textures of the digits and of the miss text, which all numbers share.</summary>
    public void PrepareTextures()
    {
        foreach (var text in new[] { "0", MissText })
        {
            Text.Text = text;
            Text.Color = Color.White;
            Text.Prepare();
        }
    }

    /// <summary>
    /// Starts right above the parent, which is the actor's anchor for numbers and faces the camera. The damage that the local player
    /// takes is larger and has an outline of its own.
    /// </summary>
    public void Render(SceneObject parent, DamageType type, int damage, HitRole role = HitRole.Bystander)
    {
        startTime = Clock.Seconds;
        Object.SetParent(parent);
        var number = IntToStringBuffer.Get(damage);
        (Text.Text, Text.Color, var multiplier) = type switch
        {
            DamageType.Base => (number, yellow, 1),
            DamageType.Critical => (number + "!", red, CriticalDamageTextMultiplier),
            DamageType.Miss => (MissText, Color.White, MissTextMultiplier),
            DamageType.DotDamage => (number, burn, DotDamageTextMultiplier),
            DamageType.DotHealth => ("+" + number, heal, DotHealthTextMultiplier),
            _ => ("", Color.White, 1f),
        };
        var isTaken = role == HitRole.Victim && type is not (DamageType.Miss or DamageType.DotHealth);
        if (isTaken) multiplier *= TakenTextMultiplier;
        Text.FontSize = DefaultTextSize * multiplier * UnitsPerPoint;
        Text.Outline = isTaken ? takenOutline : Style.Ink;

        // Random places would pile up the numbers of a shotgun's hit. There are only two rows, because a third would be outside the window
        // when the enemy is in the north.
        count++;
        var start = new Vector3(count * SideStep % 1 * 2 - 1, Text.FontSize * (0.5f + RowHeight * (count % 2)), 0);
        Object.LocalPosition = start;
        nextPosition = new(start.X * Distance, start.Y + 1, 1);
        if (IsFirstOfFrame(parent)) PlaySound(type, role);
        isReady = true;
    }

    protected override void LateUpdate()
    {
        if (!isReady) return;
        Object.LocalPosition = Vector3.Lerp(Object.LocalPosition, nextPosition, Math.Min(Clock.Delta * Speed, 1));
        if (Clock.Seconds - startTime > DisableTime) ReturnToPool();
    }

    // The actor that carries it may be hidden first.
    protected override void Disabled()
    {
        if (isReady && !IsGone) ReturnToPool();
    }

    /// <summary>The pellets of one shot make several numbers, but one sound.</summary>
    bool IsFirstOfFrame(SceneObject parent)
    {
        foreach (var sibling in parent.Children)
            if (sibling.Get<RenderDamageText>() is { isReady: true } other && other.startTime == startTime) return false;
        return true;
    }

    void PlaySound(DamageType type, HitRole role)
    {
        var isHit = type is DamageType.Base or DamageType.Critical;
        if (isHit && role == HitRole.Victim) return; // the avatar plays the wound, where the shot came from
        if (type == DamageType.Base && role == HitRole.Attacker) AudioSource.PlaySound(Sounds.HitMark, SoundRange);
        else if (type == DamageType.Critical && role == HitRole.Attacker) AudioSource.PlaySound(Sound.HitKnifeClip, SoundRange);
        else if (isHit) AudioSource.PlaySound(Sound.HitClip, SoundRange, share: BystanderVolume);
        else if (type == DamageType.Miss)
            AudioSource.PlaySound(Sound.ShotMiss, SoundRange, share: role == HitRole.Victim ? 1 : BystanderVolume);
    }

    void ReturnToPool()
    {
        isReady = false;
        RenderWorld.ReturnDamageText(this);
    }
}
