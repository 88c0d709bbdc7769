using Toybox.Toys.Effects;

namespace Toybox.Toys.Household;

/// <summary>Extension method that turns a toy mixer into an interactive one, including its batter effects.</summary>
public static class MixerPrefab
{
    // Model of the batter that runs down the outside of the mixer's bowl.
    static readonly Model drips = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .12f));
        foreach (var (i, direction) in Angle.Directions(9).Index())
        {
            Vector3 rim = direction.AtRadius(.6f, .72f);
            var end = GetDripEnd(direction, i);
            mesh.AddTube(segments: 8, t => .075f + .035f * t, rim, end);
            mesh.AddSphere(end, radius: .11f, detail: 4);
        }
    });

    static readonly ParticleEffect batter = new("Batter", static system =>
    {
        ParticleEffect.Splash.Configure(system);
        system.Bursts.Clear();
        system.Loops = true;
        system.StartColourChoices = [Palette.Milk, Palette.Milk.Mix(Palette.Honey, .2f)];
        system.Speed = (2.4f, 4.2f);
        system.Size = (.14f, .34f);
        system.Lifetime = (.8f, 1.1f);
    });

    /// <summary>Makes a <see cref="Toy.Mixer"/> spill batter when tapped. Its bowl shakes and gets dirty.</summary>
    public static T AddMixer<T>(this SceneObject toy) where T : FoodMixer, new()
    {
        var bowl = toy.GetOrAddJointHandle(Joint.Scoop);
        var dirt = bowl.Object.AddChild("Batter");
        dirt.Add<ModelRenderer>().Model = drips;
        var spray = batter.Instantiate(bowl, new(0, .7f, 0));
        return toy.Add<T>(mixer =>
        {
            mixer.bowl = bowl;
            mixer.bowlDirty = dirt;
            mixer.splatParticles = spray.Require<ParticleSystem>();
            mixer.splatEffect = toy.Add<ScreenSplat>();
        });
    }

    static Vector3 GetDripEnd(Vector2 direction, int i)
    {
        // Make neighbouring drips differ in length.
        int shortness = i % 4;
        float height = .34f + .16f * shortness / 3;
        float distanceFromMiddle = .36f + .36f * height;
        return direction.AtRadius(distanceFromMiddle, height);
    }
}
