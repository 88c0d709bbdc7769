using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Test sub-scene with a single block, which appears the same size on-screen at every toy scale.</summary>
sealed class Page(float toyScale) : AbstractSubScene
{
    public TestBlock Block { get; private set; } = null!;

    public TransitionData View => ViewSettings;

    public override float ToyScale => toyScale;

    protected override void Build() => Block = Add(new BlockPrefab(), new(0, 2 * toyScale, 0)).Add<TestBlock>();
}
