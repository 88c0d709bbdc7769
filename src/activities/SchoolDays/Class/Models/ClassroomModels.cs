namespace Mobbi.SchoolDays;

/// <summary>3D models of the classroom's window frame and toilet partition.</summary>
static class ClassroomModels
{
    /// <summary>Creates a window frame model with its pivot at the bottom left corner.</summary>
    public static Model CreateWindowFrame(float width, float height) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        Vector3 postSize = new(.2f, height, .16f);
        foreach (float x in stackalloc[] { .1f, width / 2, width - .1f }) mesh.AddBox(x, height / 2, 0, postSize, edgeRadius: .06f);
        Vector3 railSize = new(width, .2f, .16f);
        foreach (float y in stackalloc[] { .1f, height / 2, height - .1f }) mesh.AddBox(width / 2, y, 0, railSize, edgeRadius: .06f);
    });

    /// <summary>3D model of the partition beside the classroom toilet.</summary>
    public static readonly Model Partition = Model.Create(static mesh =>
    {
        Vector3 wallSize = new(.3f, 3.3f, 4);
        mesh.SetPaint(new Colour(0x8FD3E8).WithGloss(.3f)).AddStandingBox(0, 0, 0, wallSize, edgeRadius: .12f);
        Vector3 topRailSize = new(.42f, .24f, 4.1f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 3.2f, 0, topRailSize, edgeRadius: .1f);
    });
}
