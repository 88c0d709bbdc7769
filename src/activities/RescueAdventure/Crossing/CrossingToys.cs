namespace Mobbi.RescueAdventure;

/// <summary>What the crossing has of its own, in the units of toys.</summary>
static class CrossingToys
{
    /// <summary>A pole with a round board. To the viewer it says stop, and on its back go.</summary>
    public static readonly Model Sign = Model.Of(static b =>
    {
        const float High = 3.75f;
        b.In(((Paint)Palette.Milk).Shine(.5f)).Revolve(14, .04f, new(0, 0), new(.12f, 0), new(.12f, High), new(0, High));
        b.In(Palette.Night).Revolve(14, .04f, new(0, 1.1f), new(.17f, 1.1f), new(.17f, 2), new(0, 2));
        using (b.At(0, High, -.09f)) Streets.StopPlate(b);
        using (b.At(0, High, .09f, yaw: 180)) Streets.ArrowPlate(b, Palette.Leaf, 0);
    });

    /// <summary>The edge of a pavement.</summary>
    public static readonly Model Kerb = Model.Of(static b =>
    {
        b.In(((Paint)Palette.Milk.Mix(Palette.Straw, .25f)).Shine(.2f));
        for (float x = -40; x < 40; x += 3) b.Box(x + 1.5f, .06f, 0, new(2.94f, .16f, .42f), .05f, 1);
    });

    /// <summary>Pours from a lorry's bed.</summary>
    public static readonly ParticleEffect Sand = new("Sand", static system =>
    {
        system.Model = ParticleArt.Crumb;
        system.StartColours = [Palette.Straw, Palette.Honey.Mix(Palette.Straw, .5f)];
        system.Rate = 130;
        system.Shape = EmissionShape.Cone(20, .5f);
        system.Speed = (.3f, 1);
        system.Size = (.28f, .55f);
        system.Lifetime = (.7f, 1);
        system.Gravity = 9;
    });
}
