namespace Mobbi.NumberTrain;

/// <summary>
/// One carriage for all stations: a plate to sit and build on, pegs for numbers, boxes for cargo and a seat on three bricks. The stations
/// say which of these there are.
/// </summary>
public sealed class Carriage : Component
{
    /// <summary>Where the newest of the cargo lies, and those before it. The others are out of sight.</summary>
    static readonly Vector3[] cargoPositions =
        [new(0, 1.15f, 0), new(.2f, 1, .66f * Grid.PegSpacing), new(.2f, 1, -.66f * Grid.PegSpacing)];

    public Transform[] wheels = [];

    public NumberPeg[] numberPegs = [];

    /// <summary>The seats on its plate.</summary>
    public BaseSnapPeg[] snapPegsForHuman = [];

    public Cabin[] cargoCabins = [];

    /// <summary>Three bricks that nobody can take, with a seat on top.</summary>
    public SceneObject? fixed123BrickCompound;

    /// <summary>What takes a colour.</summary>
    public ModelRenderer? body;

    public ModelRenderer[] rims = [];

    /// <summary>Of bodies and of wheels, for one carriage after the other.⧉2</summary>
    public Colour[] colors = [];
    public Colour[] wheelColors = [];

    public List<LoadUpBrick> loadUpBricks = [];

    bool cargoCabinsActive;

    /// <summary>The one that its cargo must have, as an index.</summary>
    public int ColorIndex { get; private set; }

    /// <summary>Held open by a tap, or by a brick on its way in.</summary>
    public bool IsCargoOpen { get; private set; }

    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    /// <summary>Paints it and its wheels as the one of that place in the train.</summary>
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

    /// <summary>The boxes take the place of the seats.</summary>
    public void ShowCargoCabins()
    {
        cargoCabinsActive = true;
        foreach (var cabin in cargoCabins)
        {
            cabin.Object.IsActive = true;
            Building.AddSeat(cabin.snapPegForHuman);
        }
        foreach (var seat in snapPegsForHuman) Building.RemoveSeat(seat);
    }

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

    public void ShowFixed123Bricks()
    {
        fixed123BrickCompound!.IsActive = true;
        Building.AddSeat(fixed123BrickCompound.RequireBelow<BaseSnapPeg>());
        foreach (var seat in snapPegsForHuman) Building.RemoveSeat(seat);
    }

    public void HideFixed123Bricks()
    {
        if (!fixed123BrickCompound!.IsActive) return;
        Building.RemoveSeat(fixed123BrickCompound.RequireBelow<BaseSnapPeg>(inactive: true));
        fixed123BrickCompound.IsActive = false;
    }

    public void SetCargoColor(int index, Colour colour)
    {
        ColorIndex = index;
        foreach (var cabin in cargoCabins) cabin.SetColor(colour);
        SetColours(colour, colour);
    }

    /// <summary>For something that is held above it. One that is held open does not mind a little.</summary>
    public void SetOpenProgress(float progress)
    {
        if (progress < .6f && IsCargoOpen) return;
        IsCargoOpen = false;
        foreach (var cabin in cargoCabins) cabin.SetOpenProgress(progress);
        RecordTouch();
    }

    public void OpenCabins() => SetCargoOpen(true);

    public void CloseCabins() => SetCargoOpen(false);

    /// <summary>Only one carriage is open at a time.</summary>
    public void TappedOnCabin()
    {
        foreach (var other in Train.Instance.carriages)
            if (other != this) other.CloseCabins();
        SetCargoOpen(!IsCargoOpen);
    }

    public void TappedOnBase()
    {
        if (Train.Instance.TargetStation is NumbersStation numbers) numbers.CarriageBaseTapped();
    }

    public void DoPrompt()
    {
        foreach (var cabin in cargoCabins) cabin.DoPrompt();
    }

    /// <summary>The newest three lie where they are seen.</summary>
    public void ArrangeCargo()
    {
        for (int i = 0; i < loadUpBricks.Count; i++)
        {
            var brick = loadUpBricks[^(i + 1)];
            brick.Object.IsActive = i < cargoPositions.Length;
            if (i < cargoPositions.Length) brick.Transform.LocalPosition = cargoPositions[i];
        }
    }

    public void ThrowCargoAway()
    {
        foreach (var brick in loadUpBricks)
            if (brick.IsAlive()) brick.Object.Destroy();
        loadUpBricks.Clear();
    }

    void SetCargoOpen(bool isOpen)
    {
        if (Object.IsActiveInHierarchy && cargoCabinsActive)
            foreach (var cabin in cargoCabins)
                if (isOpen) cabin.Open();
                else cabin.Close();
        IsCargoOpen = isOpen;
        RecordTouch();
    }

    static void RecordTouch() => LoadUpStation.Instance.OrNull()?.RecordTouch();
}
