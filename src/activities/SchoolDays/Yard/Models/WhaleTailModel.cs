namespace Mobbi.SchoolDays;

/// <summary>Tail of the whale-shaped climbing frame, with two flukes as seats.</summary>
static class WhaleTailModel
{
    /// <summary>3D model of the whale's tail, with two flukes as seats.</summary>
    public static readonly Model Flukes = Model.Create(static mesh =>
    {
        mesh.SetPaint(WhaleModel.Skin.WithGloss(.5f)).AddTube(radius: .5f, segments: 14, new(0, -1, 0), new(0, .3f, 0));
        Vector3 flukeRadii = new(1.25f, .3f, .85f);
        mesh.ForBothSides(1.2f, x => mesh.AddSphere(new(x, .45f, 0), flukeRadii, detail: 10));
        Vector3 cushionRadii = new(.8f, .22f, .55f);
        mesh.SetPaint(WhaleModel.PaleSkin).ForBothSides(1.35f, x => mesh.AddSphere(new(x, .6f, 0), cushionRadii, detail: 8));
    });
}
