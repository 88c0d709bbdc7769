namespace Mobbi.RecycleAndGo;

/// <summary>
/// A belt of sections that run through the picture and come back at its other end, each with two places for bags or figures.
/// </summary>
public sealed class SO_Conveyer : Component
{
    /// <summary>Two for each section, in the same order.</summary>
    public List<BeltPlace> points = [];

    public List<Transform> beltSections = [];

    public bool moveRight = true;

    /// <summary>Units a second.</summary>
    public float beltSpeed = 1;

    /// <summary>From one section to the next.</summary>
    public float spacing = 2;

    float travelled, start;

    /// <summary>All bags that ride on it.</summary>
    public IEnumerable<SO_Bag> Bags => points.Select(static place => place.Attached).OfType<SO_Bag>();

    float Length => beltSections.Count * spacing;

    /// <summary>Puts it on the section that has just come in. False if something is there already.</summary>
    public bool AddBag(SO_Bag bag)
    {
        int first = Enumerable.Range(0, beltSections.Count).MinBy(WayOf);
        return points[2 * first].Attach(bag);
    }

    /// <summary>From now on it begins right beside the picture, so that nobody waits for the first bag.</summary>
    public void BeginBesidePicture()
    {
        var camera = Camera.Of(this);
        float edge = moveRight ? Transform.PointFromWorld(camera.LeftEdge(Transform.Position)).X
            : -Transform.PointFromWorld(camera.RightEdge(Transform.Position)).X;
        start = edge - spacing;
    }

    public void Empty()
    {
        foreach (var bag in Bags.ToList()) bag.Park();
    }

    /// <summary>Lets the first bag of one of these colours hop that is whole in the picture. False if there is none.</summary>
    public bool SignalCorrectAnswerBag(IReadOnlyCollection<Colour> correctColours)
    {
        const float Half = .8f;
        var camera = Camera.Of(this);
        if (Bags.FirstOrDefault(bag => camera.IsInPicture(bag.Transform.Position, Half) && correctColours.Contains(bag.Colour)) is not { } bag)
            return false;
        bag.Signal();
        return true;
    }

    protected override void OnUpdate()
    {
        travelled = (travelled + beltSpeed * Time.Delta) % Length;
        Lay();
    }

    protected override void OnCreated()
    {
        start = -Length / 2;
        Lay();
    }

    void Lay()
    {
        for (int i = 0; i < beltSections.Count; i++)
        {
            float x = start + WayOf(i);
            beltSections[i].LocalPosition = beltSections[i].LocalPosition with { X = moveRight ? x : -x };
        }
    }

    // How far a section has come since it came in.
    float WayOf(int section) => (section * spacing + travelled) % Length;
}
