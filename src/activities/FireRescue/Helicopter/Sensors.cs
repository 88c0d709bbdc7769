namespace Mobbi.FireRescue;

/// <summary>What feels fingers and water, and is in nobody's way.</summary>
static class Sensors
{
    public static BoxCollider Sensor(this SceneObject thing, Vector3 size, Vector3 centre = default) => thing.With<BoxCollider>(box =>
    {
        box.Size = size;
        box.Centre = centre;
        box.IsTrigger = true;
    });
}
