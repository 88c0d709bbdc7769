using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Puts the train together: an engine and two carriages, each with a plate to build on.</summary>
static partial class TrainMaker
{
    const int Carts = 3;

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
            muds.Add(AddMud(cart, [cart.Child("Body").With<ModelRenderer>(look => (look.Model, look.Colour) = (underframe, colours[i]))]));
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

    static readonly Model underframe = Model.Of(b =>
    {
        b.Paint = Paint.Tinted;
        using (b.At(0, .5f, 0)) b.Block(new(3.6f, .26f, 1.9f), .1f);
    });
}
