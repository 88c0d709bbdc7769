namespace Toybox.Toys.Animals;

/// <summary>Robot head: a box with round ears and a screen that shows the face.</summary>
sealed class RobotHead(Robot robot)
{
    readonly Vector3 extents = robot.HeadExtents;

    float ScreenWidth => extents.X * 1.66f;

    float ScreenHeight => extents.Y * 1.54f;

    public void AddTo(RiggedModel model)
    {
        model.AddBone(Joint.Head, Joint.Body, new(0, robot.BodyExtents.Y * 2 + extents.Y + .06f, 0));
        model.AddPart(Joint.Head, Model.Create(DrawSkull), robot.BodyColour);
        AddScreen(model);
        AddEars(model);
    }

    void DrawSkull(MeshBuilder mesh)
    {
        mesh.Paint = Robot.Casing;
        mesh.AddBox(extents * 2, robot.GetEdgeRadius(extents), steps: 4);
    }

    void AddScreen(RiggedModel model)
    {
        var screen = Model.Create(DrawScreen);
        model.AddPart(Joint.Head, screen);
        float faceSize = MathF.Min(ScreenWidth, extents.Y * 1.72f);
        var face = screen.CutFront(position => new(.5f - position.X / faceSize, .53f - position.Y / faceSize));
        model.PrintedFace = new(face, FaceSheet.Open, FaceSheet.Shut);
    }

    void DrawScreen(MeshBuilder mesh)
    {
        mesh.Paint = robot.ScreenColour.WithGloss(.5f);
        using (mesh.PushTransform(0, 0, extents.Z))
            mesh.AddBox(new(ScreenWidth, ScreenHeight, .1f), edgeRadius: .05f * (1 + robot.Roundness));
    }

    void AddEars(RiggedModel model)
    {
        var rightEar = Model.Create(mesh => DrawEar(mesh, side: 1));
        var leftEar = Model.Create(mesh => DrawEar(mesh, side: -1));
        model.AddLimbPair(Joint.EarRight, Joint.Head, new(extents.X, 0, 0), rightEar, leftModel: leftEar);
    }

    void DrawEar(MeshBuilder mesh, float side)
    {
        mesh.Paint = robot.TrimPaint;
        using (mesh.PushTransform(new Vector3(side * .02f, 0, 0), roll: side * -90))
            mesh.AddRevolved(segments: 14, edgeRadius: .04f, new(0, 0), new(.19f, 0), new(.15f, .13f), new(0, .15f));
    }
}
