using static Mobbi.TrainSetGo.CargoBricks;
using static Mobbi.TrainSetGo.CarriageBricks;
using static Mobbi.TrainSetGo.EngineBricks;
using static Mobbi.TrainSetGo.TrainBrick;
using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>Contents of a slot in the brick shelf: bricks of one kind, in the order in which the slot offers them.</summary>
sealed record SlotContent(string Name, params TrainBrick[] Bricks)
{
    public static readonly SlotContent Cargo = new("Cargo", Giraffe, Apples, Logs, Pig, Oranges);
    public static readonly SlotContent Numbers = new("Numbers", CargoBricks.Numbers);
    public static readonly SlotContent PlainBricks = new("Bricks",
        CreatePlain(2, Leaf), CreatePlain(1, Palette.Sky), CreatePlain(4, Poppy),
        CreatePlain(3, Blossom), CreatePlain(2, Ocean), CreatePlain(1, Carrot));
    public static readonly SlotContent Carriages = new("Carriages",
        Coach.WithColour(Carrot), Armchair.WithColour(Plum), Tank.WithColour(Palette.Sky),
        Armchair.WithColour(Poppy), Coach.WithColour(Lagoon), Tank.WithColour(Blossom));
    public static readonly SlotContent Roofs =
        new("Roofs", Roof.WithColour(Poppy), LongRoof.WithColour(Ocean), Roof.WithColour(Honey), LongRoof.WithColour(Poppy));
    public static readonly SlotContent Cabs =
        new("Cabs", Cab.WithColour(Ocean), Cab.WithColour(Leaf), Cab.WithColour(Poppy), Cab.WithColour(Plum));
    public static readonly SlotContent Boilers =
        new("Boilers", Boiler.WithColour(Poppy), Boiler.WithColour(Leaf), Boiler.WithColour(Ocean), Boiler.WithColour(Plum));
    public static readonly SlotContent Chimneys =
        new("Chimneys", Chimney.WithColour(Honey), Bell, Lantern, Chimney.WithColour(Palette.Sky));

    /// <summary>Contents of the slots in the brick shelf, from left to right.</summary>
    public static readonly SlotContent[] All = [Cargo, Numbers, PlainBricks, Carriages, Roofs, Cabs, Boilers, Chimneys];
}
