namespace Toybox.Examples;

/// <summary>Page with all predefined particle effects, and with toys whose material properties are changed.</summary>
sealed class ParticleEffectPage : SubScene
{
    const float ColumnSpacing = 4.9f;

    static readonly ParticleEffect[] effects =
        [ParticleEffect.Confetti, ParticleEffect.Stars, ParticleEffect.Hearts, ParticleEffect.Bubbles,
        ParticleEffect.Fountain, ParticleEffect.Splash, ParticleEffect.Ripples,
        ParticleEffect.Smoke, ParticleEffect.Dust, ParticleEffect.Sparkles, ParticleEffect.Rain];

    protected override void Build()
    {
        LookFrom(new(0, 15, -27), new(0, 2.7f, 5));
        this.AddBackdropPart("Table", Model.Create(mesh => mesh.AddTable()), default);
        foreach (var (i, spray) in effects.Index())
        {
            Vector3 position = new((i < 6 ? i - 2.5f : i - 8) * .8f * ColumnSpacing, 0, i < 6 ? 9.5f : 2.5f);
            var sceneObject = Add(spray, position with { Y = spray == ParticleEffect.Rain ? 3.5f : .3f });
            if (!sceneObject.Require<ParticleSystem>().PlaysOnStart) sceneObject.Add<RepeatingParticles>();
            AddLabel(spray.Name, position);
        }
        AddWithMaterial(-2, Toy.Animal("sheep"), "Half muddy", properties => properties.Set(Surface.DirtAmount, .5f));
        AddWithMaterial(-1, Toy.Animal("sheep"), "Muddy", properties => properties.Set(Surface.DirtAmount, 1f));
        AddWithMaterial(0, Toy.Person(Characters.Farmer), "Grey", properties => properties.Set(Surface.Saturation, 0f));
        AddWithMaterial(1, Toy.Person(Characters.Farmer), "Frozen", properties =>
        {
            properties.Set(Surface.BlendColour, (RgbaColour)Palette.Sky.Mix(Palette.Milk, .4f));
            properties.Set(Surface.BlendAmount, .65f);
        });
        AddWithMaterial(2, Toy.Person(Characters.Farmer), "Rubber", properties => properties.Set(Surface.Smoothness, .1f));
    }

    void AddWithMaterial(int column, Toy toy, string name, Action<MaterialProperties> change)
    {
        Vector3 position = new(column * ColumnSpacing, 0, -4.5f);
        change(Add(toy, position, 165, .9f).Require<RiggedModelRenderer>().Properties);
        AddLabel(name, position);
    }

    void AddLabel(string name, Vector3 position) => Add<Caption>(position - .75f * Vector3.UnitZ).Text = name;
}
