using Mobbi.Interactions;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds a book for the parents to the waiting room.</summary>
static class PictureBook
{
    /// <summary>Adds a book that the player can give to a parent. Figures hold it in both hands.</summary>
    public static BaseProp AddBook(this WaitingRoomScene scene, Vector3 position)
    {
        Vector3 rotation = new(0, SubScene.FacingCamera, 0);
        // The origin is the centre of the book, where a reader holds it. The cover faces the player.
        var book = scene.Add("Book", position, rotation);
        scene.Add(Toy.Book(Palette.Leaf), new(0, -.8f, 0), yaw: 180, scale: .85f, parent: book.Transform).DisableColliders();
        book.AddTouchArea(new Vector3(1.1f, 1.4f, .7f), new(0, -.2f, 0));
        return book.Add<BaseProp>(prop =>
        {
            prop.holdPosition = HoldPosition.BothHands;
            prop.draggingPlane = new(0, 0, 1);
            prop.dragRotation = rotation;
            prop.groundLevel = .8f;
            prop.OnTap += HandleBookTap;
        });
    }

    static void HandleBookTap(ITouchable book)
    {
        Sound.Restart("sfx_default_swish_small", book.transform);
        book.transform.Wobble();
    }
}
