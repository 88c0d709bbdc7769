namespace Mobbi.AirplaneAdventures;

/// <summary>X-ray machine at the airport. A screen on the door shows the visitor's skeleton or the contents of a suitcase.</summary>
public sealed class XRayMachine : Cabin
{
    public AtTheAirportController airport = null!;

    /// <summary>Duration of an X-ray, in seconds.</summary>
    public float xRayDuration = 6;

    /// <summary>Look-at targets for the visitor in the machine, used in turn during an X-ray.</summary>
    public Transform[] gazzlePoints = [];

    public Texture adultXRayTex = null!;
    public Texture childXRayTex = null!;
    public Texture[] luggageXRayTexs = [];
    public SpriteRenderer doorRenderer = null!;

    /// <summary>Animator of the X-ray machine's scan bar, which moves up and down in front of the door.</summary>
    public Animator Animator { get; set; } = null!;

    Suitcase? Luggage => StationPeg?.AttachedItem as Suitcase;

    public override void Open()
    {
        base.Open();
        Reset();
    }

    public void Reset()
    {
        Animator.ResetTrigger("DoXRay");
        Animator.SetTrigger("Reset");
        Luggage?.XRayInterrupted();
    }

    /// <summary>
    /// Closes the door and starts the X-ray if the item is a suitcase. Called when an item is attached to the machine's snap peg.
    /// </summary>
    public void HandleItemOnPeg(SceneObject item)
    {
        if (item.Get<Suitcase>() is not null) AssignItem(item);
    }

    protected override void OnCreated()
    {
        Animator.EventReached += sound => airport.PlayAudio(sound);
        Animator.StateExited += _ => airport.StopAudio(AtTheAirportController.AudioId.XRay_Loop, fade: .2f);
    }

    protected override void HandleOnDoorClose()
    {
        if (Visitor is { } visitor)
        {
            doorRenderer.Texture = visitor.isChild ? childXRayTex : adultXRayTex;
            visitor.RunCoroutine(Scan(visitor));
        }
        else if (Luggage is { } suitcase)
        {
            if (suitcase.xRayID < 0) suitcase.xRayID = GameRandom.Range(0, luggageXRayTexs.Length);
            doorRenderer.Texture = luggageXRayTexs[suitcase.xRayID];
            suitcase.UseXRay(this, xRayDuration);
        }
    }

    IEnumerator<Wait> Scan(AirportVisitor visitor)
    {
        var token = visitor.CreateTaskToken();
        Animator.SetTrigger("DoXRay");
        visitor.GazzleAt(airport.MainCam.Transform, xRayDuration);
        yield return Wait.Seconds(1);
        foreach (var point in gazzlePoints)
        {
            if (!token.IsCurrent) yield break;
            visitor.LookAt(point, xRayDuration);
            yield return Wait.Seconds(xRayDuration / (gazzlePoints.Length + 1));
        }
        if (!token.IsCurrent) yield break;
        visitor.LookAt(airport.MainCam.Transform, seconds: 3);
        yield return Wait.Seconds(1);
        if (!token.IsCurrent) yield break;
        visitor.RememberVisit(this);
        Reset();
        yield return Wait.Seconds(1);
        if (token.IsCurrent) JumpOutOfCabin(visitor);
    }
}
