namespace Mobbi.UnderTheSea;

/// <summary>Scripted trips of the submarine between the pier and the cave. The player cannot steer in the meantime.</summary>
sealed class SubmarineTrip(SubmarineController submarine)
{
    /// <summary>Timeout for the underwater part of a trip, in seconds.</summary>
    const float MaxTripSeconds = 10;

    static SubmarineActivityController ActivityController => SubmarineActivityController.Instance;

    Transform Transform => submarine.Transform;

    public IEnumerator<Wait> DiveToCave()
    {
        ActivityController.SetPassengersDraggable(false);
        submarine.SetOnDive(true);
        submarine.sfxSource.PlayOneShot(submarine.diveClip);
        yield return Sink();
        submarine.rgdbody2D.IsDynamic = true;
        submarine.voices.ReactToDive();
        yield return Wait.For(submarine.Steering.SteerTo(submarine.caveEntryRef.Position, MaxTripSeconds));
        submarine.coinPanel.IsVisible = true;
        submarine.Interactable = true;
    }

    Wait Sink()
    {
        const float SinkSeconds = .8f;
        const float EasingDepth = 4;
        // Progress on the easing curve at which the movement ends. The submarine is still fast at this point, and continues to the cave.
        const float LastEasingProgress = .4f;
        var start = Transform.Position;
        return submarine.Over(SinkSeconds,
            progress => Transform.Position = start.Add(y: -EasingDepth * Easing.Quadratic.Out(progress * LastEasingProgress)));
    }

    public IEnumerator<Wait> ReturnToPier()
    {
        yield return Wait.For(submarine.Steering.SteerTo(submarine.dockingRef.Position, MaxTripSeconds));
        submarine.rgdbody2D.Velocity = default;
        submarine.coinPanel.IsVisible = false;
        submarine.rgdbody2D.IsDynamic = false;
        submarine.sfxSource.PlayOneShot(submarine.resurfaceClip);
        submarine.TargetRotation = submarine.dockingRef.Rotation;
        yield return RiseToPier();
        submarine.Propeller.TargetSpeed = 0;
        yield return Wait.Seconds(1);
        Dock();
    }

    Wait RiseToPier()
    {
        var start = Transform.Position;
        var pier = submarine.dockingRef;
        float duration = Transform.DistanceTo(pier) * 4 / submarine.topSpeed;
        return submarine.Over(duration, progress =>
        {
            Transform.Position = Vector3.Lerp(start, pier.Position, Easing.Quadratic.InOut(progress));
            foreach (var passenger in submarine.Crew.Cast<Animal>()) passenger.ResetNeckRotations();
        });
    }

    void Dock()
    {
        ActivityController.SetPassengersDraggable(true);
        submarine.SetOnDive(false);
        submarine.subCamController.Stop();
        submarine.lid.OpenLid();
        ActivityController.SubmarineDocked();
    }
}
