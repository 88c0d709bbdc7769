namespace Mobbi.WorldAnimals;

/// <summary>Route of a swimming penguin back to a line of penguins.</summary>
/// <param name="Line">Line that the penguin joins.</param>
/// <param name="Side">Side from which the penguin jumps into the line: -1 for the front, 1 for the back.</param>
readonly record struct LandingRoute(QueueLine Line, int Side)
{
    /// <summary>Y coordinate of swimming penguins.</summary>
    public const float SwimDepth = -1.5f;

    /// <summary>Distance between the take-off point in the water and the penguin's place in the line, in units.</summary>
    const float TakeOffDistance = 1.2f;

    /// <summary>Minimum interval between two penguins jumping out of the water into the same line, in seconds.</summary>
    const double MinJumpInterval = .35;

    static PenguinsGameController Game => PenguinsGameController.Instance!;

    /// <summary>Whether a penguin can jump out of the water now: the line has space, and no other penguin has just joined it.</summary>
    public bool CanJumpOut => Time.Now - Line.TimeOfLastAdd > MinJumpInterval && Line.SpotAvailable();

    /// <summary>Returns a route to the queue for the slide or to the row at its end, alternating between the two.</summary>
    public static LandingRoute ChooseNext() => To(Game.SwitchSide() > 0 ? Game.queueLine : Game.skittleLine);

    /// <summary>Returns 1 or -1 at random.</summary>
    public static int GetRandomSide() => GameRandom.Happens(.5f) ? 1 : -1;

    /// <summary>Returns this route, or a route to the other line if this one is full.</summary>
    public LandingRoute AvoidFullLine()
    {
        if (Line.SpotAvailable()) return this;
        return To(Line == Game.skittleLine ? Game.queueLine : Game.skittleLine);
    }

    /// <summary>Returns a random position in the water next to the row of penguins at the end of the slide.</summary>
    public Vector3 GetRandomDetour()
    {
        var row = Game.skittleLine.Line;
        var point = row.GetPoint(GameRandom.Range(0, row.Length));
        return point.Add(z: GameRandom.Range(1.2f, 2.5f) * Side) with { Y = SwimDepth };
    }

    /// <summary>Returns the take-off point in the water for a jump to a place in the line.</summary>
    public Vector3 GetTakeOffPosition(Vector3 place) => new(place.X, SwimDepth, place.Z + TakeOffDistance * Side);

    // Penguins can reach the queue only from the front.
    static LandingRoute To(QueueLine line) => new(line, line == Game.queueLine ? -1 : GetRandomSide());
}
