namespace Mobbi.Treehouse;

/// <summary>Creates the animals, objects and kids that hide behind the windows, and their pictures for the bingo card.</summary>
sealed class HiddenCharacterPrefabs(PeekScene scene)
{
    /// <summary>Maximum height of a hidden animal or figure, in toy units.</summary>
    const float Height = 2.75f;

    /// <summary>Kids who hide behind the windows and take turns as the searcher.</summary>
    public static readonly Appearance[] Children = [Characters.Niva, Characters.Otto, Characters.Mei];

    static readonly Toy cake = Toy.Cake();
    static readonly Toy pumpkin = new() { Name = "Pumpkin", Model = CampsiteModels.Pumpkin };
    static readonly Toy skateboard = Toy.Skateboard(Palette.Poppy, Palette.Milk);

    /// <summary>Adds a prefab for everything that can hide behind a window.</summary>
    public IEnumerable<SceneObject> AddAll()
    {
        yield return AddAnimal(HiddenCharacters.Dog, "pug");
        yield return AddAnimal(HiddenCharacters.Bird, "parrot");
        yield return AddAnimal(HiddenCharacters.Cat, "cat");
        yield return AddAnimal(HiddenCharacters.Squirrel, "squirrel");
        yield return AddObject(HiddenCharacters.Cake, cake);
        yield return AddObject(HiddenCharacters.Pumpkin, pumpkin);
        yield return AddObject(HiddenCharacters.Skate, skateboard, scale: .8f);
        foreach (var appearance in Children) yield return AddChild(appearance);
    }

    SceneObject AddAnimal(string name, string species)
    {
        // The animal is scaled to fit behind the closed shutter.
        float scale = AnimalSize.GetScaleToFit(species, Height, PeekModels.HidingDepth);
        var animal = scene.Add(Toy.Animal(species), scale: scale, name: name);
        animal.Require<Animator>().Controller = HiddenCharacters.AnimalController;
        return SubScene.MakeTemplate(animal.DisableColliders());
    }

    SceneObject AddObject(string name, IPrefab prefab, float scale = 1)
    {
        var sceneObject = scene.Add(prefab, scale: scale, name: name);
        var animator = sceneObject.Get<Animator>() ?? sceneObject.Add<Animator>();
        animator.Controller = HiddenCharacters.ObjectController;
        return SubScene.MakeTemplate(sceneObject.DisableColliders());
    }

    SceneObject AddChild(Appearance appearance)
    {
        var child = scene.Add(Toy.Person(appearance), scale: Height / 3.2f, name: appearance.Name);
        child.Require<Animator>().Controller = HiddenCharacters.FigureController;
        child.AddFigure<Tottle_TH>();
        return SubScene.MakeTemplate(child.DisableColliders());
    }

    /// <summary>Creates the pictures for the bingo card, in the order of <see cref="AddAll"/>.</summary>
    public static Texture[] CreatePictures() =>
    [
        CreateCloseUp(Toy.Animal("pug")),
        CreateCloseUp(Toy.Animal("parrot")),
        CreateCloseUp(Toy.Animal("cat")),
        CreateCloseUp(Toy.Animal("squirrel")),
        new Portrait(cake).CreateTexture(),
        new Portrait(pumpkin).CreateTexture(),
        new Portrait(skateboard) { Pitch = 32, Margin = .02f }.CreateTexture(),
        .. Children.Select(static appearance => CreateCloseUp(Toy.Person(appearance))),
    ];

    static Texture CreateCloseUp(Toy toy) => new Portrait(toy) { CloseUpJoint = Joint.Head, Margin = .1f }.CreateTexture();
}
