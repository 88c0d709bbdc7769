namespace Mobbi.FireRescue;

/// <summary>Extension methods for adding fires to the fire brigade's sub-scenes.</summary>
static class FireExtensions
{
    // Height of the fire's model, in toy units.
    const float ModelHeight = 2;

    /// <summary>
    /// Adds a fire with a face to an object, including its collider and fire component. The base of the fire is at the object's origin.
    /// </summary>
    /// <param name="height">Height of the flames, in toy units.</param>
    /// <param name="reach">Range of the fire's light. See <see cref="Glow.Range"/>.</param>
    public static T AddFireWithFace<T>(this SceneObject sceneObject, float height, float reach = 0,
        Action<T>? set = null) where T : FR_Fire, new()
    {
        var visual = sceneObject.AddChild("Flames", scale: height / ModelHeight);
        visual.Transform.Sizing = Sizing.Toy;
        new Flame { Range = reach }.Build(visual);
        var face = visual.AddChild("Face", FlameFaces.Position).Add<ModelRenderer>(static face => face.Model = FlameFaces.Grin);
        // The collider is on the object itself, because some water jets look for a handler only on the object that they hit.
        float size = height * sceneObject.Scene.ToyScale;
        sceneObject.Add<CapsuleCollider>(collider =>
        {
            collider.Centre = new(0, size / 2, 0);
            collider.Radius = .38f * size;
            collider.Height = size;
        });
        return sceneObject.Add<T>(fire =>
        {
            fire.fireRenderer = visual.RequireInChildren<ModelRenderer>();
            fire.flicker = visual.Require<Flicker>();
            fire.face = face;
            fire.grin = FlameFaces.Grin;
            fire.gasp = FlameFaces.Gasp;
            set?.Invoke(fire);
        });
    }
}
