namespace Mobbi.NumberTrain;

/// <summary>
/// Component for a carriage of the train. It has a plate with pegs and seats, a cargo box, and three fixed bricks with a seat on top. The
/// current station determines which of these parts are visible.
/// </summary>
public sealed class Carriage : Component
{
    /// <summary>
    /// Positions of the last three loaded bricks in the cargo box, from the newest to the oldest. Earlier bricks are hidden.
    /// </summary>
    static readonly Vector3[] cargoPositions =
        [new(0, 1.15f, 0), new(.2f, 1, .66f * Grid.PegSpacing), new(.2f, 1, -.66f * Grid.PegSpacing)];

    public Transform[] wheels = [];

    public NumberPeg[] numberPegs = [];

    /// <summary>Seats for figures on the plate of the carriage.</summary>
    public BaseSnapPeg[] snapPegsForHuman = [];

    /// <summary>The two halves of the carriage's cargo box.</summary>
    public Cabin[] cargoCabins = [];

    /// <summary>Parent of three bricks that cannot be removed, with a seat on top. Null for the engine.</summary>
    public SceneObject? fixed123BrickCompound;

    /// <summary>Renderer of the carriage's base plate, on which the player builds. Null for the engine.</summary>
    public ModelRenderer? body;

    /// <summary>Renderers of the tinted parts of the wheels.</summary>
    public ModelRenderer[] rims = [];

    /// <summary>Colours of the plates, indexed by the carriage's position in the train.</summary>
    public Colour[] colors = [];

    /// <summary>Colours of the wheels, indexed by the carriage's position in the train.</summary>
    public Colour[] wheelColors = [];

    /// <summary>Bricks in the cargo box, in the order in which they were loaded.</summary>
    public List<LoadUpBrick> loadUpBricks = [];

    bool cargoCabinsActive;

    /// <summary>Index of the cargo colour: only bricks of this colour belong in this carriage.</summary>
    public int ColorIndex { get; private set; }

    /// <summary>Whether the cargo box is open, either after a tap or for a brick that is about to land in it.</summary>
    public bool IsCargoOpen { get; private set; }

    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    /// <summary>Paints the plate and the wheels in the colours of the carriage with the given index.</summary>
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

    /// <summary>Replaces the seats on the carriage's plate with the cargo box.</summary>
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

    /// <summary>Replaces the carriage's cargo box with the seats on the plate.</summary>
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

    /// <summary>
    /// Shows the three bricks that cannot be removed, with a seat on top of them, in place of the seats on the carriage's base plate.
    /// </summary>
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

    /// <summary>Sets the colour of the bricks that belong in this carriage, and tints the carriage with it.</summary>
    public void SetCargoColor(int index, Colour colour)
    {
        ColorIndex = index;
        foreach (var cabin in cargoCabins) cabin.SetColor(colour);
        SetColours(colour, colour);
    }

    /// <summary>
    /// Sets how far the cargo box is open while a brick is held above it. Small values have no effect if the box was opened by a tap.
    /// </summary>
    /// <param name="progress">From 0 for closed to 1 for open.</param>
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

    /// <summary>Opens or closes the cargo box. The cargo boxes of the other carriages are closed.</summary>
    public void TappedOnCabin()
    {
        foreach (var carriage in Train.Instance.carriages)
        {
            if (carriage != this) carriage.CloseCabins();
        }
        SetCargoOpen(!IsCargoOpen);
    }

    /// <summary>
    /// Shows a hint for the next number if the train is at the numbers station. Called when the player taps the carriage outside the cargo
    /// box.
    /// </summary>
    public void TappedOnBase()
    {
        if (Train.Instance.TargetStation is NumbersStation numbers) numbers.CarriageBaseTapped();
    }

    /// <summary>Moves the lids of the cargo box, as a hint that a brick belongs in this carriage.</summary>
    public void DoPrompt()
    {
        foreach (var cabin in cargoCabins) cabin.DoPrompt();
    }

    /// <summary>Moves the last three loaded bricks to visible positions and hides the others.</summary>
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

    /// <summary>Destroys all bricks in the carriage's cargo box.</summary>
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
