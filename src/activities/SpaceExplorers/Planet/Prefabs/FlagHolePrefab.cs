namespace Mobbi.SpaceExplorers;

/// <summary>Flag hole with a raised rim and a light beam in the colour of its flag.</summary>
static class FlagHolePrefab
{
    static readonly Colour darkGrey = new(0x39405F);

    static readonly Model rim = Model.Create(mesh =>
    {
        Vector2[] rimProfile =
            [new(0, -.3f), new(1.15f, -.3f), new(1.15f, .02f), new(.62f, .62f), new(.34f, .62f), new(.34f, .1f), new(0, .1f)];
        mesh.SetPaint(Paint.Tinted.WithGloss(.8f)).AddRevolved(segments: 30, edgeRadius: .1f, rimProfile);
    });

    /// <summary>3D model of the flag hole's white ring and dark inside.</summary>
    static readonly Model ring = Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, .64f, 0)) mesh.SetPaint(Palette.Milk.WithGloss(1)).AddFlatRing(radius: .48f, thickness: .1f);
        using (mesh.PushTransform(0, .3f, 0))
            mesh.SetPaint(darkGrey).AddCylinder(radius: .34f, height: .05f, edgeRadius: .02f, segments: 20);
    });

    static readonly Model beam = Model.Create(mesh =>
    {
        Vector2[] beamProfile = [new(0, .5f), new(.34f, .5f), new(.5f, 5), new(0, 5)];
        mesh.SetPaint(Paint.Tinted.Unlit()).AddRevolved(segments: 20, edgeRadius: .01f, beamProfile);
    });

    /// <summary>Adds a flag hole to a surface section.</summary>
    public static FlagHoleSnapPeg AddTo(PlanetSurface surface, PlanetMissionController game, float x)
    {
        var hole = surface.Object.AddChild("Flag hole", new(x, 0, PlanetFlag.LaneZ), scale: 1.25f);
        hole.Transform.Sizing = Sizing.Toy;
        var peg = hole.Add<FlagHoleSnapPeg>();
        peg.game = game;
        peg.beaconLight = hole.AddChild("Beam");
        var light = peg.beaconLight.AddRenderer(beam);
        light.Role = RenderRole.Transparent;
        light.Opacity = .36f;
        peg.tintedParts = [hole.AddChild("Socket").AddRenderer(rim), light];
        hole.AddPart("Ring", ring);
        peg.icons = FlagPrefab.AddIcons(hole, new(0, .18f, -.98f), scale: .8f);
        // The collider is low, because the rover may stand behind the hole.
        hole.AddTouchArea(new(2.3f, .95f, 1.4f), new(0, .3f, 0));
        return peg;
    }
}
