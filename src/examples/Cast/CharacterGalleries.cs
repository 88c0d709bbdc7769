namespace Toybox.Examples;

/// <summary>Registers the character galleries: people and animals by theme, all facial expressions, and a height comparison.</summary>
static class CharacterGalleries
{
    static readonly Appearance[] faceModels = [Characters.Leo, Characters.Ekwa, Characters.Lorvo, Characters.Zimma, Characters.Brevin];

    public static void Register()
    {
        Scenes.Register("Examples/Cast/Together", () => new CharacterMeadow());
        Scenes.Register("Examples/Cast/Trades", () => FamilyPhoto.Of(Characters.Professions));
        Scenes.Register("Examples/Cast/Stories", () => FamilyPhoto.Of([.. Characters.StoryCharacters, .. Characters.OccasionCharacters]));
        Scenes.Register("Examples/Cast/Neighbours",
            () => FamilyPhoto.Of([.. Characters.GrownUps, .. Characters.Children, .. Characters.WheelchairUsers]));
        Scenes.Register("Examples/Cast/Round people", () => new FamilyPhoto(SelectRoundPeople));
        foreach (var (theme, _) in AnimalCatalogue.Themes) Scenes.Register("Examples/Cast/" + theme, () => FamilyPhoto.OfAnimals(theme));
        Scenes.Register("Examples/Cast/Faces", () => new FamilyPhoto(ShowAllFaces, yaw: 180));
        Scenes.Register("Examples/Cast/Heights", () => new FamilyPhoto(LineUpByHeight));
    }

    /// <summary>Returns a selection of adults and kids as round characters, for the gallery.</summary>
    static IEnumerable<GalleryMember> SelectRoundPeople()
    {
        var adults = Characters.Professions.Concat(Characters.GrownUps).Where((_, i) => i % 3 == 0);
        foreach (var appearance in adults.Concat(Characters.Children.Take(5)))
            yield return new(appearance.Name, Toy.RoundPerson(appearance));
    }

    static IEnumerable<GalleryMember> ShowAllFaces()
    {
        foreach (var face in Enum.GetValues<Face>())
            yield return new(face.ToString(), Toy.Person(faceModels[(int)face % faceModels.Length]), face);
    }

    static IEnumerable<GalleryMember> LineUpByHeight()
    {
        Appearance[] people = [Characters.Baby, Characters.Tom, Characters.Amara, Characters.Tobrin];
        string[] animals =
        [
            "fish", "chick", "hen", "mouse", "rabbit", "cat", "dog", "pig", "penguin", "monkey", "cow", "horse", "bear", "t-rex",
            "elephant", "longneck", "giraffe",
        ];
        GalleryMember[] all =
        [
            .. people.Select(static appearance => new GalleryMember(appearance.Name, Toy.Person(appearance))),
            new("Round Farmer", Toy.RoundPerson(Characters.Farmer)),
            .. animals.Select(static name => new GalleryMember(name, Toy.Animal(name))),
        ];
        return all.OrderBy(static member => member.Toy.RiggedModel!.RestBounds.Max.Y);
    }
}
