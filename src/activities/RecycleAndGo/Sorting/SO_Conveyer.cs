namespace Mobbi.RecycleAndGo;

/// <summary>
/// A belt of sections that run through the picture and come back at its other end, each with two places for bags or figures.
/// </summary>
public sealed class SO_Conveyer : Component
{
    /// <summary>Two for each section, in the same order.</summary>
    public List<BeltSlot> points = [];

    public List<Transform> beltSections = [];

    public bool moveRight = true;

    /// <summary>Units a second.</summary>
    public float beltSpeed = 1;

    /// <summary>From one section to the next.</summary>
    public float spacing = 2;

    float travelled;
    float start;

    /// <summary>All bags that ride on it.</summary>
    public IEnumerable<SO_Bag> Bags => points.Select(static place => place.Attached).OfType<SO_Bag>();

    float Length => beltSections.Count * spacing;

    /// <summary>Puts it on the section that has just come in. False if something is there already.</summary>
    public bool AddBag(SO_Bag bag)
    {
        int first = Enumerable.Range(0, beltSections.Count).MinBy(OffsetOf);
        return points[2 * first].Attach(bag);
    }

    /// <summary>From now on it begins right beside the picture, so that nobody waits for the first bag.</summary>
    public void BeginAtScreenEdge()
    {
        var camera = Camera.For(this);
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
        var camera = Camera.For(this);
        if (Bags.FirstOrDefault(bag => camera.IsInView(bag.Transform.Position, Half) && correctColours.Contains(bag.Colour)) is not { } bag)
            return false;
        bag.Signal();
        return true;
    }

    protected override void OnUpdate()
    {
        travelled = (travelled + beltSpeed * Time.Delta) % Length;
        ArrangeSections();
    }

    protected override void OnCreated()
    {
        start = -Length / 2;
        ArrangeSections();
    }

    void ArrangeSections()
    {
        for (int i = 0; i < beltSections.Count; i++)
        {
            float x = start + OffsetOf(i);
            beltSections[i].LocalPosition = beltSections[i].LocalPosition with { X = moveRight ? x : -x };
        }
    }

    // How far a section has come since it came in.
    float OffsetOf(int section) => (section * spacing + travelled) % Length;
}
