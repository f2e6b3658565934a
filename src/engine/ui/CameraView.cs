namespace GameEngine;

/// <summary>An element that shows a camera's render texture.</summary>
public class CameraView(string name = "") : Element(name)
{
    public RenderTexture? Texture { get; set => SetLook(ref field, value); }
}
