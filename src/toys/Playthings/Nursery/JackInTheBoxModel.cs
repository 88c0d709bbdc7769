namespace Toybox.Toys.Playthings;

/// <summary>Model of a jack-in-the-box that jumps out when the lid opens.</summary>
static class JackInTheBoxModel
{
    /// <summary>Creates a jack-in-the-box that jumps out when the lid opens.</summary>
    public static Toy Create(Colour box, Colour hat)
    {
        var model = Bodywork.CreateStandingRig(mesh => DrawBox(mesh, box));
        model.AddMovingPart(Joint.Lid, new(0, 1.1f, .56f), mesh => mesh.SetPaint(box.Mix(Palette.Milk, .2f))
            .AddBox(0, .06f, -.56f, new(1.26f, .15f, 1.26f), edgeRadius: .06f));
        model.AddBone(Joint.Neck, Joint.Body, new(0, .15f, 0), scale: new(1, .12f, 1));
        model.AddPart(Joint.Neck, Model.Create(DrawSpring));
        model.AddBone(Joint.Head, Joint.Body, new(0, .42f, 0), scale: new(.72f));
        model.AddPart(Joint.Head, Model.Create(mesh => JackModel.Draw(mesh, hat)));
        return new()
        {
            Name = "Jack-in-the-box", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .9f, (pose, open) =>
            {
                pose.Rotate(Joint.Lid, x: 118 * MathF.Min(open * 2, 1.04f));
                float up = MathF.Max(open, 0);
                pose.Scale(Joint.Neck, 1, 1 + 7.3f * up, 1);
                pose.Move(Joint.Head, y: 1.02f * up);
                float headScale = 1 + .39f * up;
                pose.Scale(Joint.Head, headScale, headScale, headScale);
            }),
        };
    }

    static void DrawSpring(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Steel).AddTube(radius: .045f, segments: 6, [.. Enumerable.Range(0, 41).Select(GetSpringPoint)]);

        static Vector3 GetSpringPoint(int i)
        {
            const float Radius = .24f;
            float angle = i * .95f;
            return new(Radius * MathF.Cos(angle), i * .031f, Radius * MathF.Sin(angle));
        }
    }

    static void DrawBox(MeshBuilder mesh, Colour box)
    {
        OpenBox.Draw(mesh.SetPaint(box), width: 1.2f, height: 1.1f, depth: 1.2f, thickness: .1f);
        using (mesh.PushTransform(0, .55f, -.61f)) CardSymbol.Draw(mesh, CardMotif.Star, size: .36f);
        using (mesh.PushTransform(new Vector3(.61f, .55f, 0), yaw: -90)) CardSymbol.Draw(mesh, CardMotif.Flower, size: .34f);
        using (mesh.PushTransform(new Vector3(-.61f, .55f, 0), yaw: 90)) CardSymbol.Draw(mesh, CardMotif.Heart, size: .34f);
    }
}
