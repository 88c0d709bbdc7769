namespace Toybox.Toys.Playthings;

/// <summary>Model of a jack-in-the-box.</summary>
static class JackInTheBoxModel
{
    const Joint Spring = Joint.Neck;
    const float Size = 1.2f;
    const float Height = 1.1f;

    /// <summary>Creates a jack-in-the-box that jumps out when the lid opens.</summary>
    public static Toy Create(Colour box, Colour hat)
    {
        var model = ToyRig.Create(mesh => DrawBox(mesh, box));
        model.AddMovingPart(Joint.Lid, new(0, Height, .56f), mesh => DrawLid(mesh.SetPaint(box.Mix(Palette.Milk, .2f))));
        // In the closed box, the spring is compressed and the head is scaled down to fit below the lid.
        model.AddBone(Spring, Joint.Body, new(0, .15f, 0), scale: new(1, .12f, 1));
        model.AddPart(Spring, Model.Create(DrawSpring));
        model.AddBone(Joint.Head, Joint.Body, new(0, .42f, 0), scale: new(.72f));
        model.AddPart(Joint.Head, Model.Create(mesh => JackModel.Draw(mesh, hat)));
        return new()
        {
            Name = "Jack-in-the-box",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .9f, JumpOut),
        };
    }

    static void JumpOut(Pose pose, float open)
    {
        float extension = MathF.Max(open, 0);
        float headScale = 1 + .39f * extension;
        pose.Rotate(Joint.Lid, x: 118 * MathF.Min(open * 2, 1.04f));
        pose.Scale(Spring, 1, 1 + 7.3f * extension, 1);
        pose.Move(Joint.Head, y: 1.02f * extension);
        pose.Scale(Joint.Head, headScale, headScale, headScale);
    }

    static void DrawBox(MeshBuilder mesh, Colour colour)
    {
        const float SideX = Size / 2 + .01f;
        OpenBox.Draw(mesh.SetPaint(colour), Size, Height, Size, thickness: .1f);
        using (mesh.PushTransform(0, Height / 2, -SideX)) CardSymbol.Draw(mesh, CardMotif.Star, size: .36f);
        using (mesh.PushTransform(SideX, Height / 2, 0, yaw: -90)) CardSymbol.Draw(mesh, CardMotif.Flower, size: .34f);
        using (mesh.PushTransform(-SideX, Height / 2, 0, yaw: 90)) CardSymbol.Draw(mesh, CardMotif.Heart, size: .34f);
    }

    static void DrawLid(MeshBuilder mesh) => mesh.AddBox(0, .06f, -.56f, size: new(1.26f, .15f, 1.26f), edgeRadius: .06f);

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
}
