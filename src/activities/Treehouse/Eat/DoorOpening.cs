namespace Mobbi.Treehouse;

/// <summary>Opening of a tent for its door, in toy units.</summary>
readonly record struct DoorOpening(float Left, float Bottom, float Width, float Height)
{
    public float Right => Left + Width;

    public float Top => Bottom + Height;
}
