namespace Toybox.Toys;

// People and animals. Folk and Species list who there is.
public partial class Toy
{
    public static Toy Person(Look look) => Once(look, () => new()
    {
        Name = "Person",
        Puppet = People.Figure.Build(look),
        Plays = FigureClips.Idling,
    });

    public static Toy Animal(string species) => Once(("Animal", species), () => new()
    {
        Name = species,
        Puppet = Species.Get(species),
        Plays = AnimalClips.Idle,
    });
}
