namespace Toybox.Examples;

/// <summary>The whole cast by theme, every face, and everybody by height.</summary>
static class Photos
{
    static readonly Look[] models = [Folk.Leo, Folk.Ekwa, Folk.Lorvo, Folk.Zimma, Folk.Brevin];

    public static void Register()
    {
        Scenes.Register("Examples/Cast/Together", () => new Gathered());
        Scenes.Register("Examples/Cast/Trades", () => FamilyPhoto.Of(Folk.Trades));
        Scenes.Register("Examples/Cast/Stories", () => FamilyPhoto.Of([.. Folk.Stories, .. Folk.Occasions]));
        Scenes.Register("Examples/Cast/Neighbours", () => FamilyPhoto.Of([.. Folk.GrownUps, .. Folk.Children, .. Folk.Rollers]));
        Scenes.Register("Examples/Cast/Round people", () => new FamilyPhoto(() => Folk.Trades.Concat(Folk.GrownUps)
            .Where((_, i) => i % 3 == 0).Concat(Folk.Children.Take(5)).Select(look => (look.Name, Toy.RoundPerson(look), (Face?)null))));
        foreach (var (theme, _) in Species.Themes) Scenes.Register("Examples/Cast/" + theme, () => FamilyPhoto.OfAnimals(theme));
        Scenes.Register("Examples/Cast/Faces", () => new FamilyPhoto(() => Enum.GetValues<Face>()
            .Select(face => (face.ToString(), Toy.Person(models[(int)face % models.Length]), (Face?)face)), 180));
        Scenes.Register("Examples/Cast/Heights", () => new FamilyPhoto(() =>
            new[] { Folk.Baby, Folk.Tom, Folk.Amara, Folk.Tobrin }.Select(look => (look.Name, Toy.Person(look)))
                .Append(("Round Farmer", Toy.RoundPerson(Folk.Farmer)))
                .Concat(new[] { "fish", "chick", "hen", "mouse", "rabbit", "cat", "dog", "pig", "penguin", "monkey", "cow", "horse", "bear",
                    "t-rex", "elephant", "longneck", "giraffe" }
                    .Select(name => (name, Toy.Animal(name))))
                .OrderBy(each => each.Item2.Puppet!.AtRest.High.Y).Select(each => (each.Item1, each.Item2, (Face?)null))));
    }
}
