namespace Mobbi.AnimalNurturing;

/// <summary>Colours of the rooms in the pet's house. A room's button, its bricks and the wishes that they grant share one colour.</summary>
static class RoomColours
{
    /// <summary>Returns the colour of a room's button and bricks.</summary>
    public static Colour GetColour(RoomState room) => room switch
    {
        RoomState.Kitchen => new(0xF0604A),
        RoomState.Bedroom => new(0x8E74D2),
        _ => new(0x2FB6BE),
    };

    /// <summary>Returns the colour of the room where a wish of the pet can be granted.</summary>
    public static Colour GetColour(Wish wish) => GetColour(GetRoom(wish));

    static RoomState GetRoom(Wish wish) => wish switch
    {
        Wish.Banana or Wish.Broccoli or Wish.Pear or Wish.Soup => RoomState.Kitchen,
        Wish.Toy or Wish.Zzz => RoomState.Bedroom,
        _ => RoomState.Bathroom,
    };
}
