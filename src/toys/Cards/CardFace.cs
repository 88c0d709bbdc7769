namespace Toybox.Toys.Cards;

/// <summary>Visible side of a playing card: the board, and on the front also a picture in a coloured frame.</summary>
sealed class CardFace
{
    readonly UiImage board;
    readonly UiImage frame;
    readonly UiImage picture;

    public CardFace(UiRect card, Texture frameTexture)
    {
        board = card.AddChild("Board").FillParent().Object.Add<UiImage>();
        frame = AddFrame(frameTexture);
        picture = AddPicture();
        frame.ReceivesTouches = false;
        picture.ReceivesTouches = false;
    }

    public Texture? Picture
    {
        get => picture.Texture;
        set
        {
            picture.Texture = value;
            picture.IsEnabled = value is not null;
        }
    }

    /// <summary>Colour of the frame around the picture. Transparent to hide the frame.</summary>
    public RgbaColour FrameColour { set => frame.Colour = value; }

    /// <summary>Sideways tilt of the card, in degrees.</summary>
    public float Tilt { set => board.Transform.LocalEulerAngles = new(0, 0, value); }

    /// <summary>Shows the front of the card, with its picture and frame.</summary>
    public void ShowFront(Texture boardTexture)
    {
        frame.Object.IsActive = true;
        picture.Object.IsActive = true;
        board.Texture = boardTexture;
    }

    /// <summary>
    /// Shows the back of the card, without picture and frame. The frame stays hidden when the card is turned face up again.
    /// </summary>
    public void ShowBack(Texture boardTexture)
    {
        frame.Object.IsActive = false;
        picture.Object.IsActive = false;
        board.Texture = boardTexture;
        HideFrame();
    }

    public void HideFrame() => frame.Alpha = 0;

    public void ResetPose()
    {
        board.Transform.LocalScale = Vector3.One;
        Tilt = 0;
    }

    /// <summary>Rotates the card about its vertical axis, lifting it off the table halfway through.</summary>
    /// <param name="progress">Progress of the animation, from 0 to 1.</param>
    public void Turn(float degrees, float progress)
    {
        // Simulates depth on the flat canvas: a card gets narrower as it turns, and larger as it is lifted.
        const float MinWidth = .03f, LiftScale = .16f;
        float lift = MathF.Sin(progress * MathF.PI);
        float width = MathF.Max(MathF.Abs(Angle.Direction(degrees).X), MinWidth);
        board.Transform.LocalScale = new Vector3(width, 1, 1) * (1 + LiftScale * lift);
    }

    UiImage AddFrame(Texture texture)
    {
        var image = board.Rect.AddChild("Outline").FillParent().Object.Add<UiImage>();
        image.Texture = texture;
        return image;
    }

    UiImage AddPicture()
    {
        var image = board.Rect.AddChild("Picture").Object.Add<UiImage>();
        image.PreservesAspect = true;
        image.Rect.AnchorMin = new(.11f, .14f);
        image.Rect.AnchorMax = new(.89f, .89f);
        image.Rect.OffsetMax = default;
        image.Rect.OffsetMin = default;
        return image;
    }
}
