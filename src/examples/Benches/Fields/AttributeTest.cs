namespace Mobbi.Test;

/// <summary>Test component with one field per field attribute, for testing how tools display and validate fields.</summary>
public sealed class AttributeTest : Component
{
    public Person[] normalArray = [];

    public List<string> normalList = [];

    [NotEmpty] public string someString = "";

    [AutoFillReference] public Transform? someTransform;

    [IsInterface(typeof(ITest))] public Component interfaceType = null!;

    [ComponentPopup] public Component? someItemWithMultiComponents;

    [MinMaxRange(-100, 100)] public Vector2 minMax = new(-50, 50);

    [Deprecated("Use minMax.")] public Vector2 dontUseMe = new(0, 1);

    [ContainsAtLeast(2)] public int[] publicArrayOfInts = [];

    [NotNull] public Transform publicNotNullTransform = null!;

    public string somePublicString = "";

    internal int thisIntShouldNotAppearInInspector = 7;

    [MobbiColor(nameof(HandleMobbiColorSet))] public RgbaColour mobbiColor = RgbaColour.White;

    public ShaderMaterial mobbiColorMaterial = new();

    [AutoFillReference("Child/Sub child 2")] public Transform? subChild2;

    [ExecuteOnChanged(nameof(ExecuteMethodExample))] public bool toggleToExecute;

    public void HandleMobbiColorSet(RgbaColour colour) => mobbiColorMaterial.Properties.Set(Surface.Colour, colour);

    public void ExecuteMethodExample() => Log.Info($"Example Execute Method called. toggleToExecute = ({toggleToExecute})");

    protected override void OnStarted() => Log.Info(((ITest)interfaceType).Name);
}
