namespace Game.Ui;

/// <summary>All bullet colours, the default one first.</summary>
public sealed class ColoredBulletsSettings(params ColoredBullet[] coloredBullets)
{
    public IReadOnlyList<ColoredBullet> ColoredBullets => coloredBullets;

    public ColoredBullet GetColoredBulletOrDefault(string? id) => Array.Find(coloredBullets, b => b.Id == id) ?? coloredBullets[0];
}
