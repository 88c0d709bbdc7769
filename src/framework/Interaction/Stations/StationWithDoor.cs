namespace Mobbi;

/// <summary>A station behind a door. The newest call to open or shut it wins.</summary>
public class StationWithDoor : Station
{
    const float DegreesASecond = 140;

    /// <summary>Smaller swings, in degrees, are silent.</summary>
    const float Heard = 20;

    public Transform doorTransform = null!;

    public string openSxfID = "Door_Open", closeSfxID = "Door_Shut";

    public AudioSourceAsset? audioSourceAsset;

    /// <summary>Local angles of the door.</summary>
    public Vector3 fullyOpenAngles = new(0, -110, 0), fullyClosedAngles;

    Coroutine? swinging, closing;

    /// <summary>What the door is, or is about to be.</summary>
    public bool IsOpen { get; private set; }

    public virtual void OnDoorTap()
    {
        if (IsOpen) Close();
        else Open();
    }

    public virtual void Open() => Move(opens: true);

    public virtual void Close() => Move(opens: false);

    /// <summary>Shuts it after some seconds, unless it is opened or shut before.</summary>
    /// <param name="overrideOpenCloseRoutine">Stops it at once where it is.</param>
    public virtual void DelayedClose(float delay, bool overrideOpenCloseRoutine)
    {
        if (overrideOpenCloseRoutine) swinging?.Stop();
        After(ref closing, delay, Close);
    }

    /// <summary>It is open, and nothing turned it back on its way.</summary>
    protected virtual void HandleOnDoorOpen() { }

    /// <summary>It is shut, and nothing turned it back on its way.</summary>
    protected virtual void HandleOnDoorClose() { }

    void Move(bool opens)
    {
        closing?.Stop();
        Restart(ref swinging, Swing(opens));
    }

    IEnumerator<Wait> Swing(bool opens)
    {
        var to = Angle.Euler(opens ? fullyOpenAngles : fullyClosedAngles);
        float way = Angle.Between(doorTransform.LocalRotation, to);
        IsOpen = opens;
        if (way > Heard) audioSourceAsset.OrNull()?.Play(opens ? openSxfID : closeSfxID);
        Func<float, float> ease = opens ? Easing.Back.Out : Easing.Bounce.Out;
        yield return Wait.For(Hinge.Swing(doorTransform, to, way / DegreesASecond, ease));
        if (opens) HandleOnDoorOpen();
        else HandleOnDoorClose();
    }
}
