namespace GameEngine;

/// <summary>Shows what a camera draws into a picture, between the elements below and above it.</summary>
public class CameraView(string name = "") : Element(name)
{
    CameraPicture? picture;

    public CameraPicture? Picture
    {
        get => picture;
        set
        {
            if (picture == value) return;
            picture = value;
            Redraw();
        }
    }
}
