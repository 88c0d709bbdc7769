namespace Mobbi.Cars;

/// <summary>Lightning that flickers over the sides of a car while its battery is charging.</summary>
public sealed class Electricity : Component
{
    /// <summary>Duration of each lightning pulse, in seconds.</summary>
    const float PulseTime = .1f;

    /// <summary>Scroll speed of the lightning texture during a pulse, in texture coordinates per second.</summary>
    static readonly Vector2 pulseSpeed = new Vector2(.5f, .3f) * .6f;

    static readonly PropertyId mainOffset = "_MainTex_Offset";
    static readonly PropertyId mainColour = "_MainColor";
    static readonly PropertyId secondaryOffset = "_SecondaryTex_Offset";
    static readonly PropertyId secondaryColour = "_SecondaryColor";

    static readonly Shader lightning = new("Lightning", """
        uniform vec4 _MainTex_Offset, _SecondaryTex_Offset, _MainColor, _SecondaryColor;

        float randomValue(float cell) { return fract(sin(cell * 12.9898) * 43758.5453); }

        // Returns the brightness of the lightning at a point next to a zigzag line.
        float bolt(vec2 point, float corners) {
            float x = point.x * corners, cell = floor(x);
            float line = mix(randomValue(cell), randomValue(cell + 1.0), fract(x));
            return smoothstep(0.13, 0.03, abs(fract(point.y) - 0.2 - 0.6 * line));
        }

        vec4 paint(vec2 spot, vec4 ink) {
            float mainBolt = bolt(spot + _MainTex_Offset.xy, 7.0) * _MainColor.a;
            float secondaryBolt = bolt(spot + _SecondaryTex_Offset.xy, 11.0) * _SecondaryColor.a;
            return vec4(mix(vec3(0.45, 0.85, 1.0), _MainColor.rgb, mainBolt), max(mainBolt, secondaryBolt));
        }
        """);

    public Renderer[] electricityMeshes = [];

    readonly List<ShaderMaterial> electricityMaterials = [];
    Coroutine? hideDelay;

    /// <summary>Adds a transparent quad to each side of a car top, on which the lightning appears.</summary>
    internal static Electricity AddTo(SceneObject top, float halfLength, float height)
    {
        // The panes are just outside the sides of the car.
        const float PaneOffset = 1.04f;
        var sceneObject = top.AddChild("Electricity");
        var panes = sceneObject.Add<MeshRenderer>();
        foreach (float x in new[] { -PaneOffset, PaneOffset }) AddPane(panes.Mesh, x, halfLength, height);
        panes.Mesh.ApplyChanges();
        panes.SharedMaterial = new(lightning);
        panes.SortingOrder = 1;
        return sceneObject.Add<Electricity>(electricity => electricity.electricityMeshes = [panes]);
    }

    static void AddPane(DynamicMesh mesh, float x, float halfLength, float height)
    {
        // Length of the upper edge, as a fraction of that of the lower edge.
        const float TopTaper = .9f;
        int first = mesh.Vertices.Count;
        mesh.Vertices.AddRange([new(x, .1f, -halfLength), new(x, .1f, halfLength)]);
        mesh.Vertices.AddRange([new(x, height, halfLength * TopTaper), new(x, height, -halfLength * TopTaper)]);
        mesh.TextureCoordinates.AddRange([new(0, 0), new(1, 0), new(1, 1), new(0, 1)]);
        mesh.Triangles.AddRange([first, first + 1, first + 2, first, first + 2, first + 3]);
    }

    /// <summary>Plays the lightning effect on the sides of the car for a second.</summary>
    public void StartCharging()
    {
        ResetMaterialaValues();
        CallElectricityPulses();
    }

    public void CallElectricityPulses()
    {
        Show(isVisible: true);
        EachMaterial(material =>
        {
            RunCoroutine(PlayPulses(material, mainOffset, mainColour, count: 3, pause: .03f));
            After(.2f, () => RunCoroutine(PlayPulses(material, secondaryOffset, secondaryColour, count: 2, pause: .06f)));
        });
        After(ref hideDelay, seconds: 1, () => Show(isVisible: false));
    }

    public void ResetMaterialaValues() => EachMaterial(static material =>
    {
        material.Properties.Set(mainOffset, Vector2.Zero);
        material.Properties.Set(secondaryOffset, Vector2.Zero);
        material.Properties.Set(mainColour, RgbaColour.White.WithAlpha(0));
        material.Properties.Set(secondaryColour, RgbaColour.White.WithAlpha(0));
    });

    public void EachMaterial(Action<ShaderMaterial> action) => electricityMaterials.ForEach(action);

    protected override void OnCreated()
    {
        electricityMaterials.AddRange(electricityMeshes.Select(static pane => pane.Material));
        ResetMaterialaValues();
        Show(isVisible: false);
    }

    /// <summary>
    /// Shows or hides the lightning quads. They are hidden when there is no lightning, because even transparent quads cost rendering time.
    /// </summary>
    void Show(bool isVisible)
    {
        foreach (var pane in electricityMeshes) pane.IsEnabled = isVisible;
    }

    /// <summary>
    /// Coroutine that flashes the lightning several times. The texture starts at a random offset and scrolls during each pulse.
    /// </summary>
    IEnumerator<Wait> PlayPulses(ShaderMaterial material, PropertyId offset, PropertyId colour, int count, float pause)
    {
        var position = new Vector2(GameRandom.Range(-1.25f, 1.25f), GameRandom.Range(-.5f, .5f));
        for (int i = 0; i < count; i++)
        {
            material.Properties.Set(colour, RgbaColour.White);
            yield return Over(PulseTime, _ =>
            {
                position += pulseSpeed * Time.Delta;
                material.Properties.Set(offset, position);
            });
            material.Properties.Set(colour, RgbaColour.White.WithAlpha(0));
            yield return Wait.Seconds(pause);
        }
    }
}
