namespace Mobbi.RecycleAndGo;

/// <summary>
/// Endless conveyor belt. Sections that leave the screen on one side re-enter on the other. Each section has two attach points for bags or
/// figures.
/// </summary>
public sealed class SO_Conveyer : Component
{
    /// <summary>Attach points on the belt, two for each section, in the order of the sections.</summary>
    public List<BeltSlot> points = [];

    public List<Transform> beltSections = [];

    public bool moveRight = true;

    /// <summary>Speed of the belt, in toy units per second.</summary>
    public float beltSpeed = 1;

    /// <summary>Length of one section of the belt, in toy units.</summary>
    public float sectionLength = 2;

    float travelledDistance;
    float startOffset;

    /// <summary>All bags currently on the belt.</summary>
    public IEnumerable<SO_Bag> Bags => points.Select(static slot => slot.Attached).OfType<SO_Bag>();

    float Length => beltSections.Count * sectionLength;

    /// <summary>Places a bag on the section that has just entered the screen. Returns false if its attach point is occupied.</summary>
    public bool AddBag(SO_Bag bag)
    {
        int newestSection = Enumerable.Range(0, beltSections.Count).MinBy(GetOffset);
        return beltSections[newestSection].Object.RequireInChildren<BeltSlot>().Attach(bag);
    }

    /// <summary>
    /// Moves the conveyor belt's sections so that the newest one is just beyond the edge of the screen. Bags then enter without a long
    /// delay.
    /// </summary>
    public void BeginAtScreenEdge()
    {
        var camera = Camera.GetCameraOf(this);
        var edge = moveRight ? camera.GetLeftEdge(Transform.Position) : camera.GetRightEdge(Transform.Position);
        float x = Transform.PointFromWorld(edge).X;
        startOffset = (moveRight ? x : -x) - 1.5f * sectionLength;
    }

    /// <summary>Makes all bags on the conveyor belt shrink and disappear.</summary>
    public void Empty()
    {
        foreach (var bag in Bags) bag.ShrinkAway();
    }

    /// <summary>
    /// Prompts an idle player by making a bag of one of the given colours hop. Returns false if no such bag is fully visible on the belt.
    /// </summary>
    public bool SignalCorrectAnswerBag(IReadOnlyCollection<Colour> correctColours)
    {
        const float BagRadius = .8f;
        var camera = Camera.GetCameraOf(this);
        var correctBag = Bags.FirstOrDefault(IsVisibleAndCorrect);
        if (correctBag is null) return false;
        correctBag.Signal();
        return true;

        bool IsVisibleAndCorrect(SO_Bag bag) =>
            camera.IsInView(bag.Transform.Position, BagRadius) && correctColours.Contains(bag.Colour);
    }

    protected override void OnUpdate()
    {
        travelledDistance = (travelledDistance + beltSpeed * Time.Delta) % Length;
        ArrangeSections();
    }

    protected override void OnCreated()
    {
        startOffset = -Length / 2;
        ArrangeSections();
    }

    void ArrangeSections()
    {
        for (int i = 0; i < beltSections.Count; i++)
        {
            float x = startOffset + GetOffset(i);
            beltSections[i].LocalPosition = beltSections[i].LocalPosition with { X = moveRight ? x : -x };
        }
    }

    // Returns the distance that a section of the conveyor belt has moved since it entered the screen, in units.
    float GetOffset(int section) => (section * sectionLength + travelledDistance) % Length;
}
