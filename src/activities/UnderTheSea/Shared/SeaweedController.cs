namespace Mobbi.UnderTheSea;

/// <summary>A seaweed that sways, bends after a finger, and sounds a note when it springs back: the further bent, the higher.</summary>
public sealed class SeaweedController : Component, IPointerDown, IPointerUp, IDragBegin, IPointerClick
{
    const float clickBendAmount = 3.2f;
    const float maxQuaternionRotation = .125f;
    const float maxDragDistance = 8.5f;

    /// <summary>The ratio of one semitone.</summary>
    const float Scale = 1.0594631f;

    /// <summary>Slower than this, the tone is too low to be heard.</summary>
    const float MinPitch = .5f;

    public SoundSource aSourceOneShot = null!;
    public SoundSource dragAudioSource = null!;
    public SoundClip[] aClipClick = [Sound.Clip("leaves_rustle"), SeaSounds.Blub(), Sound.Clip("sfx_boing_small")];
    public SoundClip aClipDrag = SeaSounds.Book.Clip("string");
    public Transform rootPoint = null!;
    public Transform endPoint = null!;

    /// <summary>From the foot to the tip.</summary>
    public Transform[] seaweedJoints = [];

    Coroutine? swaying;
    Coroutine? pulling;
    PointerEvent? touchEventData;
    Quaternion[] storedBend = [];
    bool centeredAgain = true;
    int pitch = 1;
    int prevWeedRotation;

    float TipSide => seaweedJoints[0].Position.X < seaweedJoints[^1].Position.X ? 1 : -1;

    public void OnPointerDown(PointerEvent pointer)
    {
        touchEventData = pointer;
        swaying?.Stop();
        pulling?.Stop();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        touchEventData = null;
        // The press may have stopped it on its way back.
        if (pointer.IsDragging) return;
        if (centeredAgain) Restart(ref swaying, IdleSway(1));
        else Restart(ref pulling, DragEndCoroutine(.49f));
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!centeredAgain || pointer.IsDragging) return;
        aSourceOneShot.PlayOneShot(Chance.Pick(aClipClick));
        Restart(ref swaying, ClickSway(4));
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        swaying?.Stop();
        Restart(ref pulling, DragCoroutine(pointer));
    }

    protected override void OnStarted()
    {
        storedBend = new Quaternion[seaweedJoints.Length];
        Restart(ref swaying, IdleSway(1));
    }

    IEnumerator<Wait> IdleSway(float swaySpeed)
    {
        while (true)
        {
            float duration = Chance.Range(0, 2f) * swaySpeed + 4;
            float damper = .25f;
            var bend = Angle.Euler(Chance.Range(2.2f, 4.2f) * TipSide, 0, 0);
            StoreBend();
            for (float time = 0; time < duration;)
            {
                float progress = time / duration;
                BendTo(bend, progress);
                if (progress <= .25f) damper = damper.MoveToward(1, .25f * Time.Delta);
                else if (progress >= .75f) damper = damper.MoveToward(.25f, .25f * Time.Delta);
                time += Time.Delta * (progress is > .25f and < .75f ? swaySpeed : damper);
                yield return Wait.Frame;
            }
        }
    }

    IEnumerator<Wait> ClickSway(float swaySpeed)
    {
        var bend = Angle.Euler(clickBendAmount * TipSide, 0, 0);
        StoreBend();
        for (float progress = 0; progress < 1; progress += Time.Delta * (progress < .85f ? swaySpeed : 1))
        {
            BendTo(bend, progress);
            yield return Wait.Frame;
        }
        Restart(ref swaying, IdleSway(1));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var plane = DragPlane.Through(Transform.Position);
        var last = pointer.PointOnPlane(plane);
        centeredAgain = false;
        while (pointer == touchEventData)
        {
            var point = pointer.PointOnPlane(plane);
            if (Vector3.Distance(point, rootPoint.Position) >= maxDragDistance) break;
            if (!point.NearlyEquals(last)) PullToward(point.X);
            last = point;
            yield return Wait.Frame;
        }
        PlayPitchedTone();
        Restart(ref pulling, DragEndCoroutine(.49f));
    }

    void PullToward(float x)
    {
        foreach (var joint in seaweedJoints)
        {
            float bend = joint.LocalRotation.X + (endPoint.Position.X - x) * .015f;
            bend = Math.Clamp(bend, -maxQuaternionRotation, maxQuaternionRotation);
            joint.LocalRotation = Quaternion.Normalize(joint.LocalRotation with { X = bend });
        }
        PlayChangePitchedTone(seaweedJoints[^1].LocalAngles.X.Wrapped(360));
    }

    // A straight tip reads 0 and a slightly bent one 19; each further degree either way is a semitone up.
    void PlayChangePitchedTone(float seaweedAngle)
    {
        int reading = (int)(seaweedAngle > 270 ? seaweedAngle : 360 - seaweedAngle) % 20;
        pitch = Math.Clamp(pitch + prevWeedRotation - reading, -45, 45);
        prevWeedRotation = reading;
    }

    void PlayPitchedTone()
    {
        dragAudioSource.Pitch = Math.Clamp(2 * MathF.Pow(Scale, pitch), MinPitch, Sound.MaxPitch);
        dragAudioSource.PlayOneShot(aClipDrag);
    }

    IEnumerator<Wait> DragEndCoroutine(float minClamp)
    {
        StoreBend();
        float duration = Math.Clamp(Angle.Between(storedBend[1], Quaternion.Identity) * .01f, minClamp, 3.5f);
        yield return Over(4 * duration, progress => BendTo(Quaternion.Identity, Easing.Back.Out(progress)));
        centeredAgain = true;
        ResetRotation();
    }

    void ResetRotation()
    {
        BendTo(Quaternion.Identity, 1);
        Restart(ref swaying, IdleSway(1));
    }

    void StoreBend()
    {
        for (int i = 0; i < storedBend.Length; i++) storedBend[i] = seaweedJoints[i].LocalRotation;
    }

    void BendTo(Quaternion bend, float progress)
    {
        for (int i = 0; i < storedBend.Length; i++) seaweedJoints[i].LocalRotation = Blend.LerpUnclamped(storedBend[i], bend, progress);
    }
}
