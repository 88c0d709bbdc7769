namespace Mobbi.AtTheVet;

/// <summary>The vet looks straight ahead while he calls, whatever goes on around him.</summary>
sealed class TottleHeadDoctor_AVET : TottleHead
{
    public override bool CanLookAround
    {
        get => false;
        set => base.CanLookAround = value;
    }
}
