namespace Mobbi.AtTheVet;

/// <summary>The vet's is its four places: each brings its own ground and light.</summary>
sealed class VetVisitScene : ActivityScene
{
    protected override void Build() { }
}
