namespace Mobbi.AmusementPark;

/// <summary>Adds attach points to the fair.</summary>
static class FairPoints
{
    /// <summary>Adds an attach point for a visitor or a dish.</summary>
    public static AttachPoint AddPoint(this SubScene scene, string name, Vector3 position) =>
        scene.AddAttachPoint<AttachPoint>(name, position, isSeat: false);
}
