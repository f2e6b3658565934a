namespace GameEngine;

/// <summary>Shows what a camera draws into a picture, between the elements below and above it.</summary>
public class CameraView(string name = "") : Element(name)
{
    public RenderTexture? Texture { get; set => SetLook(ref field, value); }
}
