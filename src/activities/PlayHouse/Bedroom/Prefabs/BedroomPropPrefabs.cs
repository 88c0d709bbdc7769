using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Prefabs of the bedroom's draggable props: the teddy bear, the guitar and the story book.</summary>
/// <param name="aisleZ">Z coordinate of the teddy bear while it is dragged. The other props are dragged in front of it.</param>
sealed class BedroomPropPrefabs(HouseRoom scene, BedroomController room, float aisleZ)
{
    /// <summary>3D model of an open book held upright, with its covers facing along the positive z axis.</summary>
    static readonly Model openBook = Model.Create(static mesh => mesh.ForBothSides(1, side =>
    {
        var symbol = side < 0 ? Symbols.CreateStar(mesh, radius: .28f) : Symbols.CreateHeart(mesh, radius: .22f);
        using var _ = mesh.PushTransform(0, 0, .1f, yaw: side * 20);
        mesh.SetPaint(Palette.Poppy).AddBox(side * .46f, 0, 0, new(.95f, 1.2f, .08f), edgeRadius: .035f);
        mesh.SetPaint(Palette.Milk).AddBox(side * .43f, .02f, -.08f, new(.84f, 1.14f, .1f), edgeRadius: .03f);
        using (mesh.PushTransform(side * .48f, 0, .05f))
            mesh.SetPaint(Palette.Honey).AddExtruded(symbol, thickness: .06f, edgeRadius: .02f);
    }));

    /// <summary>Adds the teddy bear, which dances on the bed.</summary>
    public BedroomTeddy AddTeddy()
    {
        var toy = scene.Add(Toy.Animal("teddy"), new(2.2f, 0, aisleZ), yaw: 200, scale: .9f, name: "Teddy");
        toy.Add<IdleTimerExempt>();
        var teddy = toy.Add<BedroomTeddy>();
        teddy.room = room;
        teddy.bearAnimator = toy.Require<Animator>();
        teddy.bearAnimator.Controller = FamilyAnimators.Person;
        teddy.draggable = AddDraggable(toy, aisleZ);
        teddy.draggable.snapHole = toy.AddChild("Hole").Add<BaseSnapHole>();
        teddy.draggable.snappableItem = teddy;
        teddy.clickClip = GetClip("click");
        teddy.unclickClip = GetClip("unclick");
        teddy.bounceClip = GetClip("boing");
        teddy.dropClips = GetClipVariants("land");
        teddy.growlClips = GetClipVariants("teddy");
        return teddy;
    }

    static DraggableItem AddDraggable(SceneObject sceneObject, float z)
    {
        var item = sceneObject.Add<DraggableItem>();
        item.draggingPlane = new(0, 0, z);
        item.dragRotation = new(0, 180, 0);
        return item;
    }

    /// <summary>Adds the guitar, which the kid and the parent can play.</summary>
    public BedroomGuitar AddGuitar()
    {
        var sceneObject = scene.AddGuitarProp(Palette.Carrot, new(1, .33f, -.45f), lean: -12);
        var guitar = AddProp<BedroomGuitar, IGuitarist>(sceneObject);
        guitar.tapClips = GetClipVariants("strum");
        return guitar;
    }

    /// <summary>Makes an object a prop that characters can hold, and that flies back to its resting place when nobody does.</summary>
    T AddProp<T, THolder>(SceneObject sceneObject) where T : BedroomProp<THolder>, new() where THolder : class
    {
        var prop = sceneObject.Add<T>();
        prop.room = room;
        prop.draggable = AddDraggable(sceneObject, aisleZ - .6f);
        prop.floorLevel = sceneObject.Transform.Position.Y;
        var home = scene.Add($"{sceneObject.Name} home point", sceneObject.Transform.Position, sceneObject.Transform.EulerAngles);
        prop.homePoint = home.Transform;
        return prop;
    }

    /// <summary>Adds the story book that the parent reads aloud.</summary>
    public BedroomStoryBook AddStoryBook()
    {
        var sceneObject = scene.Add("Story book", new(-.5f, .38f, -1.35f), new(-14, 190, 0));
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.WithBoxCollider(new(1.4f, 1.6f, .6f), default);
        sceneObject.Add<IdleTimerExempt>();
        var book = AddProp<BedroomStoryBook, BedroomAdult>(sceneObject);
        book.closedModel = sceneObject.AddChild("Shut", new(0, -.76f, 0), new(0, 180, 0), scale: 1.15f)
            .WithModel(Toy.Book(Palette.Poppy).Model!);
        book.openModel = sceneObject.AddChild("Open", scale: .85f).WithModel(openBook);
        book.SetOpen(false);
        return book;
    }
}
