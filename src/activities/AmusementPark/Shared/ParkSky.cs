namespace Mobbi.AmusementPark;

/// <summary>Adds the sun and clouds to the amusement park's scenes.</summary>
static class ParkSky
{
    public static void AddSun(this SubScene scene, Vector3 position, float size)
    {
        const int RayCount = 12;
        var sceneObject = scene.Add("Sun", position, scale: size);
        sceneObject.AddTouchArea(1.9f);
        var disc = sceneObject.AddPart("Disc", ParkToys.SunDisc);
        sceneObject.AddPart("Face", ParkToys.SunFace);
        sceneObject.Add<AP_Sun>(sun =>
        {
            sun.rotatingParts = disc.Transform;
            sun.rays = [.. Enumerable.Range(0, RayCount).Select(i => AddRay(disc, i * 360f / RayCount))];
        });
    }

    static Transform AddRay(SceneObject disc, float degrees)
    {
        var direction = Angle.Direction(degrees);
        float rotation = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
        return disc.AddPart("Ray", ParkToys.SunRay, new(direction * 1.35f, 0), new(0, 0, rotation)).Transform;
    }

    /// <summary>Adds a cloud that drifts across the sky and rains when touched.</summary>
    /// <param name="maxX">X coordinate at which the cloud leaves the sky. It reappears on the other side.</param>
    public static void AddCloud(this SubScene scene, Vector3 position, float size, float maxX)
    {
        var cloud = scene.Add(CloudPrefabs.WanderingCloud, position, scale: size).Require<Cloud2022>();
        cloud.xMinMax = new(-maxX, maxX);
        cloud.rainTouchType = MobbiTouchInputType.TouchBegin;
    }
}
