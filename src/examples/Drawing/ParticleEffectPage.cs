namespace Toybox.Examples;

/// <summary>Gallery page with all predefined particle effects, and with models that override material properties.</summary>
sealed class ParticleEffectPage : SubScene
{
    const float ColumnSpacing = 4.9f;
    const float EffectSpacing = .8f * ColumnSpacing;

    static readonly ParticleEffect[] backRow =
    [
        ParticleEffect.Confetti, ParticleEffect.Stars, ParticleEffect.Hearts,
        ParticleEffect.Bubbles, ParticleEffect.Fountain, ParticleEffect.Splash,
    ];

    static readonly ParticleEffect[] middleRow =
        [ParticleEffect.Ripples, ParticleEffect.Smoke, ParticleEffect.Dust, ParticleEffect.Sparkles, ParticleEffect.Rain];

    protected override void Build()
    {
        LookFrom(new(0, 15, -27), new(0, 2.7f, 5));
        this.AddBackdropPart("Table", Model.Create(mesh => mesh.AddTable()), default);
        AddRow(backRow, z: 9.5f);
        AddRow(middleRow, z: 2.5f);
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

    void AddRow(ParticleEffect[] effects, float z)
    {
        foreach (var (i, effect) in effects.Index())
            AddEffect(effect, new((i - (effects.Length - 1) / 2f) * EffectSpacing, 0, z));
    }

    void AddEffect(ParticleEffect effect, Vector3 position)
    {
        float height = effect == ParticleEffect.Rain ? 3.5f : .3f;
        var sceneObject = Add(effect, position with { Y = height });
        if (!sceneObject.Require<ParticleSystem>().PlaysOnStart) sceneObject.Add<RepeatingParticles>();
        AddLabel(effect.Name, position);
    }

    void AddWithMaterial(int column, Toy toy, string name, Action<MaterialProperties> change)
    {
        Vector3 position = new(column * ColumnSpacing, 0, -4.5f);
        change(Add(toy, position, yaw: 165, scale: .9f).Require<RiggedModelRenderer>().Properties);
        AddLabel(name, position);
    }

    void AddLabel(string name, Vector3 position) => Add<Caption>(position - .75f * Vector3.UnitZ).Text = name;
}
