using Mobbi.Tottle;
using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

/// <summary>Test fixture with the sounds of the app. Records the name of the recipe for each sound that starts.</summary>
sealed class FigureSounds : ISoundEventListener
{
    public readonly List<string> playedRecipes = [];

    public FigureSounds()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
        Sound.AddListener(this);
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 1, -12);
    }

    /// <summary>Creates the model for a figure.</summary>
    /// <param name="species">Species of an animal, or null for a kid.</param>
    public static Toy CreateToy(string? species) => species is null ? Toy.Person(Characters.Leo) : Toy.AnimalFigure(species);

    public static MobbiTottle AddFigure(Toy toy, float x = 0)
    {
        var figure = toy.Instantiate(position: new(x, 0, 0), yaw: 180).AddFigure<MobbiTottle>();
        World.Simulate(.1f);
        return figure;
    }

    bool ISoundEventListener.ListensTo(string name) => name.EndsWith("_started", StringComparison.Ordinal);

    void ISoundEventListener.OnSoundEvent(string name, Transform? from) =>
        playedRecipes.Add(RecipeBook.Find(new(name[..^"_started".Length])).Title);
}
