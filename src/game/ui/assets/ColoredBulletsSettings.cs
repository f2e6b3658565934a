namespace Game.Ui;

/// <summary>The colours of shots there are, the one that everybody has first.</summary>
public sealed class ColoredBulletsSettings(params ColoredBullet[] coloredBullets)
{
    public IReadOnlyList<ColoredBullet> ColoredBullets => coloredBullets;

    public ColoredBullet GetColoredBulletOrDefault(string? id) => Array.Find(coloredBullets, b => b.Id == id) ?? coloredBullets[0];
}
