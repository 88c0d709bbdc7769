namespace Toybox.Toys;

// Factory methods for clocks.
public partial record Toy
{
    /// <summary>Returns a wall clock. <c>Joint.Boom</c> is the minute hand, and <c>Joint.Stick</c> is the hour hand.</summary>
    public static Toy WallClock(Colour? rim = null) => GetOrBuild(rim, () => new()
    {
        Name = "Wall clock",
        RiggedModel = WallClockModel.Create(rim ?? Palette.Poppy),
        IdleClip = ClockFace.Ticking,
    });

    /// <summary>Returns a grandfather clock with a swinging pendulum.</summary>
    public static Toy GrandfatherClock(Colour? frame = null, Colour? trim = null) =>
        GetOrBuild((frame, trim), () => new()
        {
            Name = "Grandfather clock",
            RiggedModel = GrandfatherClockModel.Create(frame ?? Palette.Cocoa.Mix(Palette.Carrot, .35f), trim ?? Palette.Honey),
            IdleClip = ClockFace.Ticking,
        });

    public static Toy AlarmClock(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Alarm clock", mesh => AlarmClockModel.Draw(mesh, colour ?? Palette.Lagoon));
}
