namespace Mobbi.SpringToLife;

/// <summary>Two-dimensional egg on the canvas, made of two halves that can have different colours.</summary>
static class EggPicture
{
    /// <summary>Width of the large egg that the player decorates, in canvas units.</summary>
    public const float Width = 930;

    /// <summary>Height of the large egg that the player decorates, in canvas units.</summary>
    public const float Height = 1060;

    public static readonly Vector2 Size = new(Width, Height);

    public static (UiImage Bottom, UiImage Top) AddEggHalves(this UiRect parent, Texture bottom, Texture top)
    {
        return (AddHalf("Lower half", bottom), AddHalf("Upper half", top));

        UiImage AddHalf(string name, Texture texture)
        {
            var half = parent.AddImage(name, texture, Size);
            half.ReceivesTouches = false;
            return half;
        }
    }
}
