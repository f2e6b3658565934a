namespace Game.Shell;

/// <summary>Helpers that reset and advance the loading bar.</summary>
public static class RichUi
{
    public static void Drop(Slider slider) => slider.Value = 0;

    public static void Forward(Slider slider, float value) => slider.Value += value;
}
