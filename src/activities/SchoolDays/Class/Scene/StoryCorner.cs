namespace Mobbi.SchoolDays;

/// <summary>Builds the story corner: the rug with the kids' places, the teacher's stool and the story book.</summary>
static class StoryCorner
{
    /// <summary>Adds the rug with its seats, and the story book on its shelf.</summary>
    public static void AddStoryCorner(this SubScene scene, SceneController_CLAS controller, Vector3 position)
    {
        var teacher = controller.figs[0];
        scene.Add(Toy.RoundRug(Palette.Carrot, Palette.Honey, radius: 4.3f), position.Add(y: -.02f));
        scene.Add(Toy.Stool(Palette.Lagoon), position.Add(z: 1));
        teacher.assemblePoint = scene.AddAttachPoint<AttachPoint>("Teacher's stool", position + new Vector3(0, .47f, 1));
        scene.AddListenerSeats(controller, position);
        var book = scene.AddStoryBook();

        var story = scene.Add<StoryTime>(name: "Story");
        controller.story = story;
        story.book = book.Add<BaseProp>(static prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, 1);
        });
        story.TeacherBookHoldPoint = teacher.Object.Require(HoldSockets.BothHands).Require<PropHoldPoint>();
        story.book.AddAttachPoint(story.TeacherBookHoldPoint);
        story.listeners = [.. controller.figs, controller.wheelChairFig];
    }

    static void AddListenerSeats(this SubScene scene, SceneController_CLAS controller, Vector3 rugPosition)
    {
        (float X, float Z, float Yaw)[] seats = [(-1.75f, .55f, 140), (-.85f, -1.15f, 125), (.85f, -1.15f, 235), (1.75f, .5f, 215)];
        Tottle_CLAS[] listeners = [.. controller.figs.Skip(1), controller.wheelChairFig];
        for (int i = 0; i < listeners.Length; i++)
        {
            var (x, z, yaw) = seats[i];
            bool hasWheelchair = listeners[i] == controller.wheelChairFig;
            var seatPosition = rugPosition + new Vector3(x, 0, z);
            string name = "Seat on the rug";
            listeners[i].assemblePoint = hasWheelchair
                ? scene.AddWheelchairPlace(name, seatPosition, yaw)
                : scene.AddAttachPoint<AttachPoint>(name, seatPosition, yaw);
        }
    }

    /// <summary>Adds the story book to its shelf, with the cover facing the camera.</summary>
    static SceneObject AddStoryBook(this SubScene scene)
    {
        // The pivot of the book is its centre. In the teacher's hands, the book is then below his face.
        var book = scene.Add("Story book", new(1.15f, 2.18f, ClassScene.WallZ - .55f), new(0, 180, 0));
        book.Transform.Sizing = Sizing.Toy;
        scene.Add(Toy.Book(Palette.Poppy), new(0, -.95f, 0), yaw: 180, parent: book.Transform).DisableColliders();
        book.AddTouchArea(new Vector3(1.4f, 1.7f, .6f));
        scene.Add(Toy.BookShelf(), new(.95f, 1.5f, ClassScene.WallZ - .35f)).DisableColliders();
        return book;
    }

    /// <summary>
    /// Adds an attach point for the kid in the wheelchair. Unlike other seats, it does not trigger the sitting animation.
    /// </summary>
    public static AttachPoint AddWheelchairPlace(this SubScene scene, string name, Vector3 position, float yaw) =>
        scene.AddAttachPoint<AttachPoint>(name, position, yaw, isSeat: false);
}
