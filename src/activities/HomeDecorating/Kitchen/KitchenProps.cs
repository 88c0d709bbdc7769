using static Mobbi.HomeDecorating.KitchenScene;

namespace Mobbi.HomeDecorating;

/// <summary>Extension method for adding the teapot and the cake, and attach points for props and figures.</summary>
static class KitchenProps
{
    /// <summary>Adds the props on their shelf, and the attach points for props and figures.</summary>
    public static void AddProps(this KitchenScene scene, SceneController_DECO controller)
    {
        Vector3 shelf = new(4.9f, 2.3f, BackWallZ - .45f);
        scene.Add("Shelf", shelf).AddRenderer(KitchenToys.Shelf);
        controller.props =
        [
            AddProp(scene, Toy.Teapot(Palette.Blossom), shelf.Add(x: -.7f), scale: 1.9f, gripHeight: .55f),
            AddProp(scene, Toy.Cake(), shelf.Add(x: .95f), scale: 1.25f, gripHeight: .9f),
        ];
        var sill = scene.AddAttachPoint<AttachPoint>("Sill seat", new(.2f, .98f, BackWallZ - .3f));
        controller.tottlePlaces = [sill];
        var sillPropPosition =
            scene.AddAttachPoint<AttachPoint>("Sill prop position", new(-1.35f, 1.5f, BackWallZ - .35f), yaw: 0, isSeat: false);
        // Smaller than usual, so that the window does not catch a prop on its way to the cook. Props dropped there still snap.
        sillPropPosition.snapDistance = .02f;
        var hands = controller.tottles.ConvertAll(static tottle => tottle.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>());
        controller.propPlaces = [sillPropPosition, .. hands];
        scene.Add(Toy.Picture(PictureMotif.Flower), new(-4.95f, 3.45f, BackWallZ - .1f), scale: 1.6f)
            .AddTappableEffect<TappableEffect>(SFX.default_splash, new(0, 0, -.4f), ParticleEffect.Splash);
    }

    /// <summary>Adds a prop that figures can hold.</summary>
    /// <param name="gripHeight">Height of the point where figures grip the toy, below their chin, in toy units. Becomes the pivot of the
    /// prop.</param>
    static RoomProp AddProp(KitchenScene scene, Toy toy, Vector3 position, float scale, float gripHeight)
    {
        InteractiveToy heldToy = new(toy.Name, sceneObject => toy.Instantiate(sceneObject.Transform, new(0, -gripHeight, 0)));
        return scene.Add(heldToy, position.Add(y: gripHeight * scale * scene.ToyScale), scale: scale).Add<RoomProp>(prop =>
        {
            prop.draggingPlane = new(0, 0, AisleZ - .3f);
            prop.holdPosition = HoldPosition.BothHands;
            prop.groundLevel = FloorHeight;
            prop.promptSound = SFX.hd_mobbi_prompt_01;
            prop.OnTap += _ => prop.Prompt();
        });
    }
}
