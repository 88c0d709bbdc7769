namespace Mobbi.TrainSetGo;

/// <summary>The box of bricks that trains are built from.</summary>
static class TrainBricks
{
    /// <summary>So far from the middle of a cart its two seats lie, whatever carries them.</summary>
    public const float SeatAside = 1.5f * Grid.Pitch;

    static readonly Colour[] numberColours = [Palette.Poppy, Palette.Carrot, Palette.Leaf, Palette.Ocean, Palette.Plum];

    public static TrainBrick Boiler(Colour colour) => new(EngineShapes.Boiler, colour) { Sound = Audio_TrainSetGo.SFX.tsg_train_choochoo };

    public static TrainBrick Cab(Colour colour) => new(EngineShapes.Cab, colour) { IsHollow = true, Seats = [Inside(0)] };

    public static TrainBrick Chimney(Colour colour) => new(EngineShapes.Chimney, colour) { Sound = "sfx_steam_puff" };

    public static TrainBrick Bell => new(EngineShapes.Bell, Palette.Poppy) { Sound = Audio_TrainSetGo.SFX.tsg_loader_bell };

    public static TrainBrick Lantern => new(EngineShapes.Lantern, Palette.Ocean) { Sound = Audio_TrainSetGo.SFX.rem_brick_starlight };

    public static TrainBrick Roof(Colour colour) => new(EngineShapes.Roof, colour);

    public static TrainBrick LongRoof(Colour colour) => new(EngineShapes.LongRoof, colour);

    public static TrainBrick Coach(Colour colour) =>
        new(CarriageShapes.Coach, colour) { IsHollow = true, Seats = [Inside(SeatAside), Inside(-SeatAside)] };

    public static TrainBrick Armchair(Colour colour) =>
        new(CarriageShapes.Armchair, colour) { Seats = [new(0, CarriageShapes.Cushion, -.2f)] };

    public static TrainBrick Tank(Colour colour) => new(CarriageShapes.Tank, colour) { Sound = Audio_TrainSetGo.SFX.tsg_puddle_splash };

    public static TrainBrick Logs => new(CargoShapes.Logs, Palette.Leaf) { Sound = "sfx_wood_knock" };

    public static TrainBrick Apples => new(CargoShapes.Apples, Palette.Poppy);

    public static TrainBrick Oranges => new(CargoShapes.Oranges, Palette.Carrot);

    public static TrainBrick Giraffe => new(CargoShapes.TallPen, Palette.Lagoon) { Animal = ("giraffe", .68f), Sound = "sfx_munch_leaves" };

    public static TrainBrick Pig => new(CargoShapes.Pen, Palette.Leaf) { Animal = ("piglet", 1), Sound = "sfx_pig_oink" };

    /// <summary>Somebody can sit on each pair of its pegs.</summary>
    public static TrainBrick Plain(int wide, Colour colour) => new(BrickShape.Block(wide), colour)
    {
        Seats = [.. Enumerable.Range(0, wide / 2).Select(i => OnTop((2 * i - (wide / 2 - 1)) * Grid.Pitch, Grid.Brick))],
    };

    public static TrainBrick Number(int number) => new(CargoShapes.Numbers[number - 1], numberColours[number - 1])
    {
        Number = number, Seats = [OnTop(0, CargoShapes.Numbers[number - 1].High)],
    };

    static Vector3 Inside(float x) => new(x, CarriageShapes.Bench, .05f);

    static Vector3 OnTop(float x, float high) => new(x, high, BrickPlaces.OnTheEdge);
}
