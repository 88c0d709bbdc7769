namespace Toybox.Toys.Furniture;

/// <summary>Adds working water taps to models of sinks and baths. Their handles turn as the water is turned on or off.</summary>
static class WaterTaps
{
    const Joint HotHandle = Joint.HandLeft;
    const Joint ColdHandle = Joint.HandRight;
    const Joint RunningWater = Joint.Scoop;

    /// <summary>
    /// Creates the animator controller for a toy with a water tap. The trigger "Open" turns the water on, and "Close" turns it off.
    /// </summary>
    public static AnimatorController CreateController() => WorkControllers.CreateOpenable(seconds: .5f, (pose, open) =>
    {
        pose.Rotate(HotHandle, y: 130 * open);
        pose.Rotate(ColdHandle, y: -130 * open);
        pose.ScaleHiddenPart(RunningWater, MathF.Min(open * 3, 1), open);
    });

    /// <summary>Adds a water tap to a model, with two handles and a stream of water that is hidden at first.</summary>
    /// <param name="reach">Horizontal distance from the base of the tap to its outlet, in units.</param>
    /// <param name="drop">Length of the water stream, in units.</param>
    /// <param name="foot">Position of the base of the tap on the model.</param>
    public static void AddWaterTap(this RiggedModel model, Vector3 foot, float height, float reach, float drop = .9f)
    {
        Vector3 outlet = new(0, height * .72f, -reach);
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.DrawAt(foot, DrawSpout)));
        model.AddMovingPart(HotHandle, foot - new Vector3(.38f, 0, 0), mesh => DrawHandle(mesh, Palette.Poppy));
        model.AddMovingPart(ColdHandle, foot + new Vector3(.38f, 0, 0), mesh => DrawHandle(mesh, Palette.Ocean));
        model.AddHiddenPart(RunningWater, foot + outlet, DrawWater);

        void DrawSpout(MeshBuilder mesh)
        {
            mesh.SetPaint(Materials.StainlessSteel)
                .AddRevolved(segments: 18, edgeRadius: .04f, new(0, 0), new(.19f, 0), new(.15f, .14f), new(0, .16f));
            mesh.AddTube(radius: .085f, segments: 10,
                new(0, .05f, 0), new(0, height * .7f, 0), new(0, height, -reach * .35f), new(0, height * .95f, -reach * .85f), outlet);
        }

        void DrawWater(MeshBuilder mesh) => mesh.SetPaint(Materials.Water)
            .AddTube(segments: 9, t => .06f + .03f * t, new(0, -.02f, 0), new(0, -drop * .6f, 0), new(0, -drop, 0));
    }

    static void DrawHandle(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Materials.StainlessSteel)
            .AddTaperedCylinder(bottomRadius: .11f, topRadius: .08f, height: .2f, edgeRadius: .03f, segments: 14);
        mesh.SetPaint(colour).AddCrossbar(radius: .055f, left: -.17f, right: .17f, segments: 7, y: .24f);
        mesh.AddTube(radius: .055f, segments: 7, new(0, .24f, -.17f), new(0, .24f, .17f));
        mesh.AddSphere(new(0, .27f, 0), radii: new(.1f, .06f, .1f), detail: 3);
    }
}
