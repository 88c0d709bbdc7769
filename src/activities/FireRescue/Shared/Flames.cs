namespace Mobbi.FireRescue;

/// <summary>What the brigade's fires look like: a flame with a face that grins, until it is put out.</summary>
static class Flames
{
    // As the flame is drawn.
    const float Height = 2;

    /// <summary>Makes it a fire of a kind, on an object at the foot of the flames.</summary>
    /// <param name="height">In units of the toys.</param>
    /// <param name="reach">How far it lights what is near: see <see cref="Glow.Range"/>.</param>
    public static T WithFire<T>(this SceneObject sceneObject, float height, float reach = 0, Action<T>? set = null) where T : FR_Fire, new()
    {
        var visual = sceneObject.AddChild("Flames", scale: height / Height);
        visual.Transform.Sizing = Sizing.Toy;
        new Flame { Range = reach }.Build(visual);
        var face = visual.AddChild("Face", FlameFaces.Position).Add<ModelRenderer>(static face => face.Model = FlameFaces.Grin);
        // On the fire itself: some jets ask nobody but the very thing that they hit.
        float size = height * sceneObject.Scene.ToySize;
        sceneObject.Add<CapsuleCollider>(body =>
        {
            body.Centre = new(0, size / 2, 0);
            body.Radius = .38f * size;
            body.Height = size;
        });
        return sceneObject.Add<T>(fire =>
        {
            fire.fireRenderer = visual.RequireBelow<ModelRenderer>();
            fire.flicker = visual.Require<Flicker>();
            fire.face = face;
            fire.grin = FlameFaces.Grin;
            fire.gasp = FlameFaces.Gasp;
            set?.Invoke(fire);
        });
    }
}
