namespace Mobbi.CreativeBuilding;

/// <summary>Creates the pages of a puzzle book, each with its own lighting, scenery and two characters.</summary>
sealed class PuzzlePageSetup(Scene scene, Book book, BrickBuilding building, CharacterCelebration celebration, Transform cameraRig)
{
    /// <summary>Horizontal distance from the centre of a page to each perch, the object on which a character stands, in units.</summary>
    public const float PerchOffset = 5.7f;

    /// <summary>
    /// Height of the perches, on which the characters stand, in units. High enough for loose bricks not to hide the characters.
    /// </summary>
    const float PerchHeight = 1;

    /// <summary>Height to which small animals are scaled up, in units. Prevents loose bricks from hiding them.</summary>
    const float AnimalHeight = 2;

    /// <summary>Height of a character's feet on its perch, in units.</summary>
    public const float PerchTopHeight = PerchHeight - .05f;

    /// <summary>Adds a page to the scene. Its scenery is created when the page is first opened.</summary>
    /// <param name="index">0-based index of the page in the book.</param>
    public void AddPage(int index, BuildBlueprint blueprint)
    {
        var page = book.Pages[index];
        float x = index * FreeBuildLevelTransition.transitionDistance;
        var zone = scene.Add<LightingZone>(new(x, 0, 0), name: "Light");
        zone.Lighting = page.Lighting ?? book.Lighting;
        zone.ShadowBounds = new(new(-13, -1, -6), new(13, 12, 17));
        var popUp = scene.Add<PopUp>(new(x, 0, 0), "Page of the " + page.Model.Name);
        popUp.cameraRig = cameraRig;
        var visibility = popUp.Add<PageVisibility>();
        visibility.cameraRig = cameraRig;
        visibility.blueprint = blueprint;
        // The person stands alternately on the left and on the right.
        int side = index % 2 == 0 ? -1 : 1;
        var characters = popUp.Add<PageCharacters>();
        characters.cameraRig = cameraRig;
        popUp.Closing += characters.AttachCharactersToPerches;
        popUp.createHinges = () => AddScenery(page, characters, side);
        if (page.Land is { } land) AddLandscape(land, page.Ambience ?? book.Ambience, popUp);
    }

    /// <summary>
    /// Adds the scenery and the two characters of a page. Returns the hinges around which the objects rotate when the page opens.
    /// </summary>
    /// <param name="side">Side of the page on which the person stands: 1 for right, -1 for left.</param>
    List<Transform> AddScenery(Page page, PageCharacters characters, int side)
    {
        var perchToy = book.CreatePerch();
        Prop perch = new(perchToy, PerchOffset, BuildingCharacters.WalkZ, book.PerchSound, PerchHeight / GetHeight(perchToy));
        List<Transform> hinges = [.. page.Scenery().Select(AddProp)];
        var personPerch = AddProp(perch with { X = side * PerchOffset });
        var animalPerch = AddProp(perch with { X = -side * PerchOffset });
        hinges.AddRange([personPerch, animalPerch]);
        AddCharacters(page, characters, side, personPerch, animalPerch);
        return hinges;

        Transform AddProp(Prop prop)
        {
            var hinge = characters.Object.AddChild("Hinge", new(prop.X, prop.Up, prop.Z)).Transform;
            var sceneObject = scene.Add(prop.Toy, default, prop.Yaw, prop.Scale, hinge);
            sceneObject.MakeCollidersTriggers().AddTapResponse(prop.Sound);
            KeepBalloonStill(sceneObject);
            bool isBehindGround = prop.Z > page.Land?.BackZ;
            if (isBehindGround) RemoveShadow(sceneObject);
            return hinge;
        }
    }

    static float GetHeight(Toy toy) => (toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Far].Bounds).Max.Y;

    void AddCharacters(Page page, PageCharacters characters, int side, Transform personPerch, Transform animalPerch)
    {
        Vector3 perchTop = new(0, PerchTopHeight, 0);
        var animalToy = Toy.Animal(page.Animal);
        float size = Math.Clamp(AnimalHeight / GetHeight(animalToy), 1, 1.7f);
        var person = building.AddPerson(scene.Add(Toy.RoundPerson(page.Person), perchTop, 180 + 20 * side, parent: personPerch));
        var animal = BuildingCharacters.AddPet(scene.Add(animalToy, perchTop, 180 - 25 * side, size, animalPerch));
        foreach (var character in (Animal[])[person, animal])
        {
            characters.AddCharacter(character);
            celebration.characters.Add(character);
        }
    }

    // The animations of balloons do not include the wobble for taps, so balloons get the default animations.
    static void KeepBalloonStill(SceneObject sceneObject)
    {
        var animator = sceneObject.Get<Animator>();
        if (animator?.Controller == ObjectControllers.Balloon) animator.Controller = ObjectControllers.Default;
    }

    // Removes the shadow of an object. Pieces of the shadow would float in the air between the upright rows of the skyline.
    static void RemoveShadow(SceneObject sceneObject)
    {
        foreach (var renderer in sceneObject.GetAllInChildren<Renderer>())
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
    }

    void AddLandscape(LandBackdrop design, string ambience, PopUp popUp)
    {
        var land = popUp.Add<PageLandscape>();
        land.cameraRig = popUp.cameraRig!;
        land.ground = scene.Add(new FloorPanel(design.Ground) { Width = PageLandscape.Width, BackZ = design.BackZ, IsSolid = false },
            parent: popUp.Transform).Transform;
        land.skyline = scene.Add(design.Skyline with { Width = PageLandscape.Width + 40 }, new(0, 0, design.BackZ),
            parent: popUp.Transform).Transform;
        land.ambience = popUp.Object.AddSoundLoop(ambience);
    }
}
