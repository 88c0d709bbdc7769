using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.TrainSetGo;

/// <summary>Puts the train together: an engine and two carriages, each with a plate to build on.</summary>
static class TrainMaker
{
    const int Carts = 3, Pegs = 4;

    const float PlateHeight = .74f;

    static readonly BrickShape plate = BrickShape.Block(Pegs, 1);

    static readonly Colour[] colours = [Palette.Poppy, Palette.Sky, Palette.Leaf];

    public static TrainController_TSG AddTrain(this Scene scene, SplineContainer rails, float x)
    {
        var train = scene.Add("Train", new(x, Tracks.Height, Line.DepthAt(x)), new(0, 90, 0));
        train.IsActive = false;
        var (plates, muds, boxes, carriages) = (new List<BasePlate_MKTR>(), new List<TrainMudController_TWSH>(), new List<BoxCollider>(), new List<Carriage>());
        for (int i = 0; i < Carts; i++)
        {
            var vehicle = i == 0 ? train : train.Child($"Carriage {i}");
            if (i > 0) carriages.Add(vehicle.With<Carriage>());
            // From here on x leads ahead, as it does for all that is built.
            var cart = vehicle.Child("Frame", angles: new(0, -90, 0)).Child($"Cart {i + 1}");
            muds.Add(AddCart(cart, i));
            plates.Add(AddPlate(cart, i));
            boxes.Add(vehicle.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, .8f, 0), new(2, 1.4f, 4))));
        }
        var controller = train.With<TrainController_TSG>(controller =>
        {
            (controller.splineContainer, controller.trainCarts, controller.trainCartHitboxes) = (rails, plates, [.. boxes]);
            (controller.carriages, controller.mudControllers) = ([.. carriages], [.. muds]);
            controller.chargerAttachPoint = plates[0].Transform.Parent!.Object.Child("Socket", new(1.9f, 1.2f, -1)).With<AttachPoint>();
            controller.focusHeight = View.Middle - Tracks.Height;
            controller.LuggageThrowTarget = plates[0].Transform.Parent!.Object.Child("Luggage target", new(0, 1.6f, 0)).Transform;
        });
        train.IsActive = true;
        return controller;
    }

    static TrainMudController_TWSH AddCart(SceneObject cart, int number)
    {
        var body = cart.Child("Body").With<ModelRenderer>(look => (look.Model, look.Colour) = (underframe, colours[number]));
        var suds = cart.Child("Suds");
        suds.IsActive = false;
        return cart.With<TrainMudController_TWSH>(mud =>
        {
            mud.cartMeshRenderers = [body];
            mud.sudsParticlePrefab = suds.With<ParticleSystem>();
            mud.sparkleParticle = cart.Child("Sparkles").With<ParticleSystem>(sparkles => sparkles.PlaysOnStart = false);
        });
    }

    static BasePlate_MKTR AddPlate(SceneObject cart, int number)
    {
        var board = cart.Child($"Plate {number + 1}", new(0, PlateHeight, 0));
        board.With<ModelRenderer>(look => (look.Model, look.Colour) = (plate.Model, Palette.Honey));
        board.With<Silhouette>(side => side.Corners = plate.Side);
        return board.With<BasePlate_MKTR>(piece =>
        {
            piece.attachPointVariations = board.Places<BuildAttachPoint_MKTR>(plate);
            foreach (float pegs in stackalloc[] { -1f, 1 })
                piece.tottleAttachPoints.Add(board.Child("Seat", new(pegs * Grid.Pitch, plate.High, -.42f), new(0, 180, 0))
                    .With<TrainTottleAttachPoint_TSG>(seat => (seat.shouldTriggerSit, seat.buildComponentProp) = (true, piece)));
        });
    }

    static readonly Model underframe = Model.Of(b =>
    {
        b.Paint = Paint.Tinted;
        using (b.At(0, .5f, 0)) b.Block(new(3.6f, .26f, 1.9f), .1f);
    });
}
