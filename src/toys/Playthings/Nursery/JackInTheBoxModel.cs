namespace Toybox.Toys.Playthings;

/// <summary>3D model of a jack-in-the-box.</summary>
static class JackInTheBoxModel
{
    const Joint Spring = Joint.Neck;
    const float Size = 1.2f;
    const float Height = 1.1f;

    // Scales that compress the spring and shrink the head to fit into the closed box, and stretch factors that undo this when it opens.
    const float FoldedSpringScale = .12f;
    const float SpringStretch = 7.3f;
    const float FoldedHeadScale = .72f;
    const float HeadStretch = .39f;

    /// <summary>Creates a jack-in-the-box whose clown pops up when the lid opens.</summary>
    public static Toy Create(Colour box, Colour hat)
    {
        var model = ToyRig.Create(mesh => DrawBox(mesh, box));
        model.AddMovingPart(Joint.Lid, new(0, Height, .56f), mesh => DrawLid(mesh.SetPaint(box.Mix(Palette.Milk, .2f))));
        model.AddBone(Spring, Joint.Body, new(0, .15f, 0), scale: new(1, FoldedSpringScale, 1));
        model.AddPart(Spring, Model.Create(DrawSpring));
        model.AddBone(Joint.Head, Joint.Body, new(0, .42f, 0), scale: new(FoldedHeadScale));
        model.AddPart(Joint.Head, Model.Create(mesh => JackModel.Draw(mesh, hat)));
        return new()
        {
            Name = "Jack-in-the-box",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .9f, JumpOut),
        };
    }

    /// <summary>Poses the jack-in-the-box while its lid opens.</summary>
    /// <param name="open">Progress of the opening, from 0 (closed) to 1 (open). Overshoots slightly at both ends.</param>
    static void JumpOut(Pose pose, float open)
    {
        const float LidAngle = 118;
        const float HeadRise = 1.02f;
        float extension = MathF.Max(open, 0);
        float headScale = 1 + HeadStretch * extension;
        // The lid opens twice as fast as Jack jumps.
        pose.Rotate(Joint.Lid, x: LidAngle * MathF.Min(open * 2, 1.04f));
        pose.Scale(Spring, 1, 1 + SpringStretch * extension, 1);
        pose.Move(Joint.Head, y: HeadRise * extension);
        pose.Scale(Joint.Head, headScale, headScale, headScale);
    }

    static void DrawBox(MeshBuilder mesh, Colour colour)
    {
        OpenBox.Draw(mesh.SetPaint(colour), Size, Height, Size, thickness: .1f);
        DrawSymbol(CardMotif.Star, -Vector3.UnitZ, yaw: 0, size: .36f);
        DrawSymbol(CardMotif.Flower, Vector3.UnitX, yaw: -90, size: .34f);
        DrawSymbol(CardMotif.Heart, -Vector3.UnitX, yaw: 90, size: .34f);

        void DrawSymbol(CardMotif motif, Vector3 side, float yaw, float size)
        {
            const float SideDistance = Size / 2 + .01f;
            using (mesh.PushTransform(side * SideDistance + new Vector3(0, Height / 2, 0), yaw)) CardSymbol.Draw(mesh, motif, size);
        }
    }

    static void DrawLid(MeshBuilder mesh) => mesh.AddBox(0, .06f, -.56f, size: new(1.26f, .15f, 1.26f), edgeRadius: .06f);

    static void DrawSpring(MeshBuilder mesh)
    {
        const int PointCount = 41;
        mesh.SetPaint(Materials.Steel).AddTube(radius: .045f, segments: 6, [.. Enumerable.Range(0, PointCount).Select(GetSpringPoint)]);

        static Vector3 GetSpringPoint(int i)
        {
            const float Radius = .24f;
            const float RadiansPerPoint = .95f;
            const float RisePerPoint = .031f;
            float angle = i * RadiansPerPoint;
            return new(Radius * MathF.Cos(angle), i * RisePerPoint, Radius * MathF.Sin(angle));
        }
    }
}
