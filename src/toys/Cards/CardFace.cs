namespace Toybox.Toys.Cards;

/// <summary>Visible side of a playing card. It consists of the card's board and, on the front, a picture in a coloured frame.</summary>
sealed class CardFace
{
    readonly UiImage board;
    readonly UiImage frame;
    readonly UiImage picture;

    public CardFace(UiRect card, Texture frameTexture)
    {
        board = card.AddChild("Board").FillParent().Object.Add<UiImage>();
        frame = board.Rect.AddChild("Outline").FillParent().Object.Add<UiImage>();
        frame.Texture = frameTexture;
        picture = board.Rect.AddChild("Picture").Object.Add<UiImage>();
        picture.PreservesAspect = true;
        picture.Rect.AnchorMin = new(.11f, .14f);
        picture.Rect.AnchorMax = new(.89f, .89f);
        picture.Rect.OffsetMax = default;
        picture.Rect.OffsetMin = default;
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

    /// <summary>Colour of the frame around the picture. A transparent colour hides the frame.</summary>
    public RgbaColour FrameColour { set => frame.Colour = value; }

    /// <summary>Sideways tilt of the card, in degrees.</summary>
    public float Tilt { set => board.Transform.LocalEulerAngles = new(0, 0, value); }

    /// <summary>Shows the front or back of the card. The frame is only visible on the front.</summary>
    public void ShowSide(Texture boardTexture, bool isFront)
    {
        frame.Object.IsActive = isFront;
        picture.Object.IsActive = isFront;
        board.Texture = boardTexture;
        if (!isFront) HideFrame();
    }

    public void HideFrame() => frame.Alpha = 0;

    public void ResetPose()
    {
        board.Transform.LocalScale = Vector3.One;
        Tilt = 0;
    }

    /// <summary>Rotates the card about its vertical axis, and lifts it off the table in the middle of the movement.</summary>
    /// <param name="progress">Progress of the movement, from 0 to 1.</param>
    public void Turn(float degrees, float progress)
    {
        // The canvas cannot show depth, so a card gets narrower as it turns, and larger as it is lifted.
        float lift = MathF.Sin(progress * MathF.PI);
        float width = MathF.Max(MathF.Abs(Angle.Direction(degrees).X), .03f);
        board.Transform.LocalScale = new Vector3(width, 1, 1) * (1 + .16f * lift);
    }
}
