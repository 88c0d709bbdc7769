using Toybox.Toys.Thoughts;
using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Thought bubble that shows a customer's order as a row of strawberries. Tapping it repeats the number aloud.</summary>
public sealed class CharacterThoughtBubble : PictureBubble
{
    const float RowWidth = 2.6f;
    const float RepeatTime = .5f;

    /// <summary>Strawberry pictures in the thought bubble, enough for the largest order.</summary>
    public Transform[] strawberryOrders = [];

    double nextTapTime;

    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    public void SetThoughtBubblePosition(Vector3 newPosition) => Transform.Position = newPosition;

    /// <summary>Shows the customer's thought bubble, still empty.</summary>
    public Coroutine RevealThoughtBubble()
    {
        foreach (var picture in strawberryOrders) picture.Object.IsActive = false;
        return Reveal();
    }

    /// <summary>Shows the ordered number of strawberries in the thought bubble. Three or more form a zigzag.</summary>
    public void SetThoughtBubbleStrawberries(int amount)
    {
        float spacing = RowWidth / Math.Max(amount, 2);
        float pictureScale = .2f / amount + .2f;
        float side = GameRandom.Happens(.5f) ? 1 : -1;
        for (int i = 0; i < amount; i++)
        {
            float x = (i - (amount - 1) / 2f) * spacing;
            float y = amount < 3 ? 0 : side * GameRandom.Range(.3f, .6f);
            ShowPicture(strawberryOrders[i], x, y, pictureScale);
            side = -side;
        }
    }

    static void ShowPicture(Transform picture, float x, float y, float scale)
    {
        picture.Object.IsActive = true;
        float tilt = GameRandom.Happens(.5f) ? -12 : 0;
        picture.SetLocalTransform(new(x, y, picture.LocalPosition.Z), Angle.Euler(0, 0, tilt), default);
        picture.ScaleTo(scale, seconds: .2f).WithEase(Ease.OutElastic);
    }

    public void Disappear() => Pop();

    protected override void HandleTap()
    {
        if (Controller.StrawberryAmount == 0 || Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + RepeatTime;
        base.HandleTap();
        Controller.PlayVO(Controller.StrawberryAmount);
    }
}
