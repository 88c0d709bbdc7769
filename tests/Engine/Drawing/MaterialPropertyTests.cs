namespace Toybox.Engine.Tests;

public sealed class MaterialPropertyTests
{
    [Fact]
    public void Unset_property_is_zero()
    {
        var properties = new ShaderMaterial().Properties;
        Assert.Equal(0, properties.GetFloat("_Smoothness"));
        Assert.Equal(RgbaColour.Clear, properties.GetColour("_Color"));
        Assert.Null(properties.GetTexture("_MainTex"));
        Assert.False(properties.Has("_Color"));
    }

    [Fact]
    public void Colour_can_be_read_as_vector()
    {
        var properties = new ShaderMaterial().Properties;

        properties.Set("_Color", new RgbaColour(1, .5f, 0));

        Assert.Equal(new(1, .5f, 0, 1), properties.GetVector("_Color"));
    }
}
