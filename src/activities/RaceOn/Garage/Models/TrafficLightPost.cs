namespace Mobbi.RacingCars;

/// <summary>3D models for the garage's traffic light: the post and its two bulbs.</summary>
static class TrafficLightPost
{
    public static readonly Vector3 RedLightPosition = new(0, 3.88f, -.5f);
    public static readonly Vector3 GreenLightPosition = new(0, 2.72f, -.5f);

    /// <summary>3D model of the traffic light without its two bulbs.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .25f)).AddCylinder(radius: .75f, height: .24f, edgeRadius: .1f, segments: 24);
        mesh.AddTube(radius: .14f, segments: 10, new(0, .1f, 0), new(0, 2.1f, 0));
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, 2, 0, new(1.3f, 2.6f, .85f), edgeRadius: .24f);
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { GreenLightPosition.Y, RedLightPosition.Y }) AddLampHousing(mesh, y);
    });

    public static Model CreateBulb(Colour colour) =>
        Model.Create(mesh => mesh.SetPaint(colour.Unlit()).AddSphere(default, new Vector3(.4f, .4f, .2f)));

    /// <summary>Adds the dark disc behind a traffic light bulb and the visor above it to the mesh.</summary>
    static void AddLampHousing(MeshBuilder mesh, float y)
    {
        using (mesh.PushTransform(0, y, -.42f)) mesh.AddUprightDisc(radius: .48f, thickness: .08f);
        using (mesh.PushTransform(new Vector3(0, y + .38f, -.62f), pitch: 16))
            mesh.AddBox(new(.95f, .08f, .5f), edgeRadius: .04f, steps: 1);
    }
}
