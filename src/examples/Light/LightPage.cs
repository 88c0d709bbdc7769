using Mobbi;

namespace Toybox.Examples;

/// <summary>One mood and one backdrop, with a few toys to judge them by.</summary>
sealed class LightPage(LightingPreset mood, IPrefab backdrop, Action<LightPage> furnish, float toySize) : SubScene
{
    public override float ToySize => toySize;

    /// <summary>Places count as at full size, so that a page can be tried at both.</summary>
    public void Put(IPrefab toy, float x, float z, float yaw = 0, float scale = 1, float y = 0) =>
        Add(toy, new Vector3(x, y, z) * ToySize, yaw, scale);

    /// <summary>A person and an animal, half turned to each other.</summary>
    public void AddFriends(Appearance person, string animal)
    {
        Put(Toy.Person(person), -3.8f, -.5f, 155, 1.2f);
        Put(Toy.Animal(animal), 3.8f, 0, 215, 1.3f);
    }

    /// <summary>Hangs a toy that shines in the air.</summary>
    public void Light(IPrefab toy, Vector3 position, Colour colour, float reach = 0, float scale = 1)
    {
        var glow = Add(toy, position * ToySize, scale: scale).AddChild("Glow", new(0, .7f, -.9f)).Add<Glow>();
        glow.Colour = colour;
        glow.Radius = 1.8f;
        glow.Range = reach;
    }

    /// <summary>Lets the light go through these moods for ever.</summary>
    public void CycleLighting(params LightingPreset[] moods) => LightingZone.Add<DayNightLoop>().presets = moods;

    protected override void Build()
    {
        LightingZone.Lighting = mood;
        Add(backdrop);
        if (backdrop is TableBackdrop)
        {
            Data.cameraRef.LocalPosition = TableBackdrop.CameraPosition * ToySize;
            Data.gyroPivotRef.LocalPosition = default;
        }
        furnish(this);
    }
}
