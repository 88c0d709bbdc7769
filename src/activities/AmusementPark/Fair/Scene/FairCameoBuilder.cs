namespace Mobbi.AmusementPark;

/// <summary>Builds the fair's cameo characters, and a dog that follows a teddy bear.</summary>
sealed class FairCameoBuilder(ParkSubScene scene, FunAtTheFair game)
{
    /// <param name="hands">Visitors' hands that can hold a balloon.</param>
    public void Build(IEnumerable<PropHoldPoint> hands)
    {
        game.cameoEntryPoint = scene.AddMarker("Guest entry point");
        game.cameoExitPoint = scene.AddMarker("Guest exit point", new(-12, 0, -7.7f));
        var crowdCamera = scene.AddPhotoCamera(new(0, 3, -15), new(0, 1.2f, -6));
        var carouselCamera = scene.AddPhotoCamera(new(3, 2, -13), new(.4f, 1.6f, 0));
        Vector3 waitingPlace = new(-3.9f, 0, -7.7f);
        var photographer = scene.AddPhotographer(waitingPlace, crowdCamera, carouselCamera);
        var seller = scene.AddSeller(waitingPlace, [.. hands], depth: -6);
        game.seller = seller;
        game.snapHappyPhotos = photographer.photoEffect;
        game.cameos = [seller, photographer];
        AddPugWithTeddy();
    }

    // Adds a teddy bear, and a dog that follows the bear while the player drags it.
    void AddPugWithTeddy()
    {
        const float DragDepth = -6.5f;
        var teddy = scene.Add(Toy.TeddyBear(), new(2.3f, 0, -5.8f), yaw: 20, name: "Teddy")
            .Add<FU_Teddy>(static prop => prop.draggingPlane = new(0, 0, DragDepth));
        var pug = scene.Add(Toy.AnimalFigure("pug"), new(3.2f, 0, -6.4f), yaw: 200).AddFigure<Pug>();
        pug.DraggingPlane = DragPlane.CreateThrough(new(0, 0, DragDepth));
        teddy.OnDragBegin += (_, _) => pug.FollowProp(teddy);
        game.standingObstacles = [teddy.Transform, pug.Transform];
    }
}
