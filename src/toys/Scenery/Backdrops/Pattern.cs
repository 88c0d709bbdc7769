namespace Toybox.Toys.Scenery;

/// <summary>Seamless surface pattern for floors, walls and fabrics. Even detailed patterns have no overdraw.</summary>
public sealed record Pattern
{
    /// <summary>Length after which the pattern repeats at a <see cref="Size"/> of 1, in units.</summary>
    public const float RepeatLength = 8;

    Pattern(Action<MeshBuilder, Pattern> draw, Colour firstColour, Colour secondColour, float gloss, float size = 1)
    {
        Draw = draw;
        FirstColour = firstColour;
        SecondColour = secondColour;
        Gloss = gloss;
        Size = size;
    }

    public Colour FirstColour { get; init; }

    public Colour SecondColour { get; init; }

    /// <summary>Gloss of the surface, from 0 (felt) to 1 (wet).</summary>
    public float Gloss { get; init; }

    /// <summary>Scale of the pattern. At 2, tiles, stripes and dots are twice as large.</summary>
    public float Size { get; init; }

    /// <summary>Whether the pattern is rotated by 90 degrees, for example for vertical boards or horizontal stripes.</summary>
    public bool IsRotated { get; init; }

    /// <summary>Particles that fly up when the player drags a finger across the pattern.</summary>
    public GroundParticles GroundParticles { get; init; } = GroundParticles.Dust;

    internal Action<MeshBuilder, Pattern> Draw { get; }

    internal Paint FirstPaint => FirstColour.WithGloss(Gloss);

    internal Paint SecondPaint => SecondColour.WithGloss(Gloss);

    /// <summary>Returns a paint that blends the pattern's two colours.</summary>
    /// <param name="amount">Proportion of the second colour, from 0 to 1.</param>
    internal Paint MixPaints(float amount) => FirstColour.Mix(SecondColour, amount).WithGloss(Gloss);

    /// <summary>Returns the paint of a stripe: the first colour for even numbers, the second for odd ones.</summary>
    internal Paint GetStripePaint(int number) => number % 2 == 0 ? FirstPaint : SecondPaint;

    public static Pattern Plain(Colour colour) => new(PrintedPatterns.DrawPlain, colour, colour, gloss: .1f, size: 2);

    public static Pattern Stripes(Colour colour, Colour secondColour) => new(PrintedPatterns.DrawStripes, colour, secondColour, gloss: .1f);

    public static Pattern Gingham(Colour threads, Colour? cloth = null) =>
        new(PrintedPatterns.DrawGingham, cloth ?? Palette.Milk, threads, gloss: .05f);

    public static Pattern Dots(Colour paper, Colour dots) => new(PrintedPatterns.DrawDots, paper, dots, gloss: .1f);

    public static Pattern Stars(Colour paper, Colour stars) => new(PrintedPatterns.DrawStars, paper, stars, gloss: .1f);

    public static Pattern Waves(Colour colour, Colour secondColour) => new(PrintedPatterns.DrawWaves, colour, secondColour, gloss: .1f);

    /// <summary>Returns a pattern of curtain folds. On the ground, the folds look like furrows.</summary>
    public static Pattern Folds(Colour colour, Colour? secondColour = null) =>
        new(PrintedPatterns.DrawFolds, colour, secondColour ?? colour, gloss: .15f);

    /// <summary>Returns a pattern of glazed tiles, with a few tiles in an accent colour.</summary>
    public static Pattern Tiles(Colour glaze, Colour? accent = null) =>
        new(CoursePatterns.DrawTiles, glaze, accent ?? glaze, gloss: .7f, size: 1.25f);

    public static Pattern Checks(Colour colour, Colour secondColour) => new(CoursePatterns.DrawChecks, colour, secondColour, gloss: .6f);

    public static Pattern Boards(Colour wood) =>
        new(CoursePatterns.DrawBoards, wood, wood.Mix(Palette.Straw, .3f), gloss: .45f, size: 1.25f);

    public static Pattern Bricks(Colour brick, Colour? mortar = null) =>
        new(CoursePatterns.DrawBricks, brick, mortar ?? brick.Mix(Palette.Milk, .4f), gloss: .2f);

    /// <summary>Returns a pattern of stone slabs for pavements and quays.</summary>
    public static Pattern Slabs(Colour stone) =>
        new(CoursePatterns.DrawSlabs, stone, stone.Mix(Palette.Milk, .16f), gloss: .2f, size: 1.5f);

    public static Pattern Cobbles(Colour colour, Colour? secondColour = null) =>
        new(CobblePattern.DrawCobbles, colour, secondColour ?? colour.Mix(Palette.Milk, .22f), gloss: .4f, size: 1.25f);

    /// <summary>Returns a pattern of fields and hedges, as seen from the air.</summary>
    public static Pattern Patchwork(Colour colour, Colour secondColour) =>
        new(PatchworkPattern.DrawPatchwork, colour, secondColour, gloss: .1f, size: 2);

    public static Pattern Grass(Colour? green = null, Colour? flowers = null) =>
        new(GrassPattern.DrawGrass, green ?? GroundColours.MixGrass(.6f), flowers ?? Palette.Milk, gloss: .1f, size: 2)
        {
            GroundParticles = GroundParticles.Grass,
        };

    public static Pattern Sand(Colour? sand = null)
    {
        Colour ground = sand ?? new(0xF2D49C);
        Colour pebbles = (sand ?? Palette.Straw).Mix(Palette.Cocoa, .18f);
        return new(GroundPatterns.DrawSand, ground, pebbles, gloss: .1f, size: 2) { GroundParticles = GroundParticles.Sand };
    }

    /// <summary>Returns a pattern of earth with scattered straw, needles or leaves.</summary>
    public static Pattern Strewn(Colour ground, Colour bits) =>
        new(GroundPatterns.DrawScatteredBlades, ground, bits, gloss: .1f, size: 2) { GroundParticles = GroundParticles.Leaves };

    public static Pattern Snow(Colour? snow = null) =>
        new(GroundPatterns.DrawSnow, snow ?? new(0xF4F8FF), Palette.Milk, gloss: .25f, size: 2) { GroundParticles = GroundParticles.Snow };

    /// <summary>Returns a pattern of distant water. It is only a surface, so objects cannot dive into it.</summary>
    public static Pattern Water(Colour water) => new(GroundPatterns.DrawWater, water, water.Mix(Palette.Milk, .4f), gloss: .6f,
        size: 2) { GroundParticles = GroundParticles.Water };

    /// <summary>Returns a pattern of layered stone, for the wall of a cave, a gorge or a quarry.</summary>
    public static Pattern Rock(Colour colour, Colour? secondColour = null) =>
        new(RockPatterns.DrawRock, colour, secondColour ?? colour.Mix(Palette.Straw, .2f), gloss: .1f, size: 2.5f);

    public static Pattern Craters(Colour dust) => new(RockPatterns.DrawCraters, dust, dust.Mix(Palette.Night, .16f), gloss: .1f,
        size: 2) { GroundParticles = GroundParticles.Sand };
}
