namespace Mobbi.AnimalNurturing;

/// <summary>Each room has a colour. Its button, its bricks and the wishes that it can grant have it too.</summary>
static class RoomColours
{
    public static Colour ColourOf(RoomState room) => room switch
    {
        RoomState.Kitchen => new(0xF0604A),
        RoomState.Bedroom => new(0x8E74D2),
        _ => new(0x2FB6BE),
    };

    public static Colour ColourOf(Wish wish) =>
        ColourOf(wish <= Wish.Soup ? RoomState.Kitchen : wish <= Wish.ToothBrush ? RoomState.Bathroom : RoomState.Bedroom);
}
