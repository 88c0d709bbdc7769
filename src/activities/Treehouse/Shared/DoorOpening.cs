namespace Mobbi.Treehouse;

/// <summary>Position and size of a doorway, in toy units.</summary>
readonly record struct DoorOpening(float Left, float Bottom, float Width, float Height)
{
    public float Right => Left + Width;

    public float Top => Bottom + Height;

    public Outline CreateOutline() => TreeParts.Rectangle(Left, Bottom, Right, Top);
}
