namespace Mobbi.AtTheVet;

/// <summary>Head of the vet in the yard. Always looks straight ahead.</summary>
sealed class TottleHeadDoctor_AVET : TottleHead
{
    public override bool CanLookAround
    {
        get => false;
        set => base.CanLookAround = value;
    }
}
