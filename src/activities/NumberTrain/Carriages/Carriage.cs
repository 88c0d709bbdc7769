namespace Mobbi.NumberTrain;

/// <summary>
/// Carriage of the train. Depending on the station, it carries seats on its base plate, a cargo box, or three fixed bricks with a seat on
/// top.
/// </summary>
public sealed class Carriage : Component
{
    /// <summary>Positions of the last three bricks in the cargo box, from newest to oldest. Older bricks are hidden.</summary>
    static readonly Vector3[] cargoPositions =
        [new(0, 1.15f, 0), new(.2f, 1, .66f * Grid.PegSpacing), new(.2f, 1, -.66f * Grid.PegSpacing)];

    public Transform[] wheels = [];

    public NumberPeg[] numberPegs = [];

    /// <summary>Seats for characters on the base plate.</summary>
    public BaseSnapPeg[] snapPegsForHuman = [];

    /// <summary>The two halves of the cargo box.</summary>
    public Cabin[] cargoCabins = [];

    /// <summary>Parent object of the three fixed bricks and the seat on top of them. Null for the engine.</summary>
    public SceneObject? fixed123BrickCompound;

    /// <summary>Renderer of the base plate, which the player can build on. Null for the engine.</summary>
    public ModelRenderer? body;

    /// <summary>Renderers of the tinted wheel rims.</summary>
    public ModelRenderer[] rims = [];

    /// <summary>Base plate colours, indexed by the carriage's position in the train.</summary>
    public Colour[] colors = [];

    /// <summary>Wheel colours, indexed by the carriage's position in the train.</summary>
    public Colour[] wheelColors = [];

    /// <summary>Bricks in the cargo box, from oldest to newest.</summary>
    public List<LoadUpBrick> loadUpBricks = [];

    bool cargoCabinsActive;

    /// <summary>Index of the cargo colour. Only bricks of this colour belong in this carriage.</summary>
    public int ColorIndex { get; private set; }

    /// <summary>Whether the cargo box is open, either after a tap or to catch a brick.</summary>
    public bool IsCargoOpen { get; private set; }

    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    /// <summary>Sets the base plate and wheel colours for a position in the train.</summary>
    /// <param name="index">Zero-based position of the carriage in the train.</param>
    public void SetColours(int index) => SetColours(colors[index % colors.Length], wheelColors[index % wheelColors.Length]);

    public void SetColours(Colour plate, Colour wheel)
    {
        body?.Colour = plate;
        foreach (var rim in rims) rim.Colour = wheel;
    }

    public void SetWheelsRotations(Quaternion rotation)
    {
        foreach (var wheel in wheels) wheel.LocalRotation = rotation;
    }

    /// <summary>Shows the cargo box in place of the seats on the base plate.</summary>
    public void ShowCargoCabins()
    {
        cargoCabinsActive = true;
        foreach (var cabin in cargoCabins)
        {
            cabin.Object.IsActive = true;
            Building.AddSeat(cabin.snapPegForHuman);
        }
        RemovePlateSeats();
    }

    /// <summary>Shows the seats on the base plate in place of the cargo box.</summary>
    public void HideCargoCabins()
    {
        if (!cargoCabinsActive) return;
        cargoCabinsActive = false;
        foreach (var seat in snapPegsForHuman) Building.AddSeat(seat);
        foreach (var cabin in cargoCabins)
        {
            Building.RemoveSeat(cabin.snapPegForHuman);
            cabin.Object.IsActive = false;
        }
    }

    /// <summary>Shows the three fixed bricks, with a seat on top, in place of the seats on the base plate.</summary>
    public void ShowFixed123Bricks()
    {
        fixed123BrickCompound!.IsActive = true;
        Building.AddSeat(fixed123BrickCompound.RequireInChildren<BaseSnapPeg>());
        RemovePlateSeats();
    }

    public void HideFixed123Bricks()
    {
        if (!fixed123BrickCompound!.IsActive) return;
        Building.RemoveSeat(fixed123BrickCompound.RequireInChildren<BaseSnapPeg>(includeInactive: true));
        fixed123BrickCompound.IsActive = false;
    }

    /// <summary>Sets the colour of bricks that belong in this carriage, and tints the carriage to match.</summary>
    public void SetCargoColor(int index, Colour colour)
    {
        ColorIndex = index;
        foreach (var cabin in cargoCabins) cabin.SetColor(colour);
        SetColours(colour, colour);
    }

    /// <summary>
    /// Sets how far the cargo box is open while a brick is held above it. Values below 0.6 have no effect on a box that was opened by a
    /// tap.
    /// </summary>
    /// <param name="progress">Opening fraction, from 0 (closed) to 1 (open).</param>
    public void SetOpenProgress(float progress)
    {
        const float MinProgress = .6f;
        if (progress < MinProgress && IsCargoOpen) return;
        IsCargoOpen = false;
        foreach (var cabin in cargoCabins) cabin.SetOpenProgress(progress);
        RecordTouch();
    }

    public void OpenCabins() => SetCargoOpen(true);

    public void CloseCabins() => SetCargoOpen(false);

    /// <summary>Toggles the cargo box, and closes those of all other carriages.</summary>
    public void TappedOnCabin()
    {
        foreach (var carriage in Train.Instance.carriages)
        {
            if (carriage != this) carriage.CloseCabins();
        }
        SetCargoOpen(!IsCargoOpen);
    }

    /// <summary>
    /// Prompts the player with the next number if the train is at the numbers station. Called when the player taps the carriage outside the
    /// cargo box.
    /// </summary>
    public void TappedOnBase()
    {
        if (Train.Instance.TargetStation is NumbersStation numbers) numbers.CarriageBaseTapped();
    }

    /// <summary>Briefly lifts the lids of the cargo box, to prompt the player to put a brick in it.</summary>
    public void DoPrompt()
    {
        foreach (var cabin in cargoCabins) cabin.DoPrompt();
    }

    /// <summary>Arranges the last three bricks in the cargo box, and hides all older ones.</summary>
    public void ArrangeCargo()
    {
        for (int i = 0; i < loadUpBricks.Count; i++)
        {
            var brick = loadUpBricks[^(i + 1)];
            bool isVisible = i < cargoPositions.Length;
            brick.Object.IsActive = isVisible;
            if (isVisible) brick.Transform.LocalPosition = cargoPositions[i];
        }
    }

    /// <summary>Destroys all bricks in the cargo box.</summary>
    public void DestroyCargo()
    {
        foreach (var brick in loadUpBricks)
        {
            if (brick.IsAlive()) brick.Object.Destroy();
        }
        loadUpBricks.Clear();
    }

    void RemovePlateSeats()
    {
        foreach (var seat in snapPegsForHuman) Building.RemoveSeat(seat);
    }

    void SetCargoOpen(bool isOpen)
    {
        if (Object.IsActiveInHierarchy && cargoCabinsActive)
        {
            foreach (var cabin in cargoCabins)
            {
                if (isOpen) cabin.Open();
                else cabin.Close();
            }
        }
        IsCargoOpen = isOpen;
        RecordTouch();
    }

    static void RecordTouch() => LoadUpStation.Instance.AliveOrNull()?.RestartPromptDelay();
}
