namespace Mobbi.AirplaneAdventures;

/// <summary>Shows on its door what is inside a traveller or a suitcase.</summary>
public sealed class XRayMachine : Cabin
{
    public AtTheAirportController airport = null!;

    /// <summary>Seconds.</summary>
    public float xRayDuration = 6;

    /// <summary>What a visitor looks at in turn meanwhile.</summary>
    public Transform[] gazzlePoints = [];

    public Texture adultXRayTex = null!, childXRayTex = null!;
    public Texture[] luggageXRayTexs = [];
    public SpriteRenderer doorRenderer = null!;

    /// <summary>Of the bar of light that sweeps over the door.</summary>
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

    /// <summary>Travellers tell the station through its peg; suitcases come this way.</summary>
    public void HandleItemOnPeg(SceneObject item)
    {
        if (item.Get<Suitcase>() is not null) AssignItem(item);
    }

    protected override void OnCreated()
    {
        Animator.EventReached += sound => airport.PlayAudio(sound);
        Animator.StateExited += _ => airport.StopAudio(AtTheAirportController.AudioId.XRay_Loop, .2f);
    }

    protected override void HandleOnDoorClose()
    {
        if (Visitor is { } visitor)
        {
            doorRenderer.Texture = visitor.isChild ? childXRayTex : adultXRayTex;
            visitor.UseXRay(this, xRayDuration);
        }
        else if (Luggage is { } suitcase)
        {
            if (suitcase.xRayID < 0) suitcase.xRayID = Chance.Between(0, luggageXRayTexs.Length);
            doorRenderer.Texture = luggageXRayTexs[suitcase.xRayID];
            suitcase.UseXRay(this, xRayDuration);
        }
    }
}
