namespace Mobbi.AmusementPark;

/// <summary>Attach points at the fair.</summary>
static class FairPoints
{
    /// <summary>Adds an attach point at which a visitor can stand or a dish can be placed.</summary>
    public static AttachPoint AddPoint(this SubScene scene, string name, Vector3 position) =>
        scene.AddAttachPoint<AttachPoint>(name, position, isSeat: false);
}
