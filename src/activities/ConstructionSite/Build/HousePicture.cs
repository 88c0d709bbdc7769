namespace Mobbi.ConstructionSite;

/// <summary>
/// Picture of the house to build. It flies between the sign in the scene and the centre of the screen, where it waits for a tap.
/// </summary>
sealed class HousePicture(BuildItUIController ui)
{
    enum Place { Sign, InFlight, ScreenCentre }

    /// <summary>Scale of the picture at the centre of the screen.</summary>
    const float LargeScale = .785f;

    /// <summary>Scale of the picture on the sign.</summary>
    const float SignScale = .175f;

    const float FlightTime = .42f;

    /// <summary>Interval between prompts to tap the large picture, in seconds.</summary>
    const float PromptInterval = 7;

    Coroutine? flight;

    /// <summary>Whether the picture is enlarged at the centre of the screen.</summary>
    public bool IsMaximized => CurrentPlace == Place.ScreenCentre;

    /// <summary>Current place of the picture. While it is at the sign, the sign shows its own copy instead.</summary>
    Place CurrentPlace
    {
        get;
        set
        {
            field = value;
            ui.referenceImage.Object.IsActive = value != Place.Sign;
            ui.backgroundReferenceImage.Object.IsActive = value == Place.Sign;
        }
    }

    /// <summary>On-screen position of the sign, in the local space of the picture's parent.</summary>
    Vector3 SignPoint
    {
        get
        {
            var screenPoint = Camera.GetCameraOf(ui).ToScreen(ui.houseInspirationImage.Transform.Position).AsVector2();
            var canvas = ui.referenceImage.Parent!.Require<UiRect>();
            return new(canvas.PixelToLocal(screenPoint) ?? Vector2.Zero, 0);
        }
    }

    /// <summary>Enlarges the picture by moving it from the sign to the centre of the screen.</summary>
    public void Maximize()
    {
        ui.referenceImage.SetLocalTransform(SignPoint, Quaternion.Identity, new(SignScale));
        FlyTo(Place.ScreenCentre);
    }

    void FlyTo(Place destination)
    {
        bool enlarges = destination == Place.ScreenCentre;
        var picture = ui.referenceImage;
        var start = picture.LocalPosition;
        var end = enlarges ? Vector3.Zero : SignPoint;
        float startScale = picture.LocalScale.X;
        float endScale = enlarges ? LargeScale : SignScale;

        CurrentPlace = Place.InFlight;
        ui.backgroundBlocker.IsActive = enlarges;
        ui.buildItController.PlayAudio(ui.starToRowClip);
        ui.Over(ref flight, FlightTime, MovePicture, onComplete: Land);

        void MovePicture(float progress)
        {
            picture.LocalPosition = Vector3.Lerp(start, end, progress);
            picture.Position += picture.Up * 4 * ui.arcCurve.Evaluate(progress);
            picture.LocalScale = new(float.Lerp(startScale, endScale, progress));
        }

        void Land()
        {
            CurrentPlace = destination;
            if (enlarges) flight = ui.RunCoroutine(PromptRepeatedly());
        }
    }

    IEnumerator<Wait> PromptRepeatedly()
    {
        while (true)
        {
            yield return Wait.Seconds(PromptInterval);
            ui.ShakeAsPrompt();
        }
    }

    /// <summary>Moves the picture back to the sign. Has no effect if it is already there.</summary>
    public void ReturnToSign()
    {
        if (CurrentPlace != Place.Sign) FlyTo(Place.Sign);
    }

    /// <summary>Puts the picture back on the sign immediately.</summary>
    public void Reset()
    {
        flight?.Stop();
        ui.backgroundBlocker.IsActive = false;
        CurrentPlace = Place.Sign;
    }
}
