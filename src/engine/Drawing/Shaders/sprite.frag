// Sprites, lines and other flat renderers: the texture multiplied by the colour, or the paint function of a custom shader.
in vec2 uv;
in vec4 colour;
flat in vec2 shading;

uniform sampler2D _MainTex;   // premultiplied
uniform float time;
uniform float aspect;
uniform float minAlpha;       // pixels with a lower alpha are discarded

out vec4 result;

#ifdef CUSTOM_PAINT
vec4 paint(vec2 uv, vec4 colour);
#endif

void main()
{
#ifdef CUSTOM_PAINT
    vec4 c = paint(vec2(uv.x, 1. - uv.y), colour);
    result = vec4(c.rgb * c.a, c.a);
#else
    vec4 c = texture(_MainTex, uv);
    c.rgb *= colour.rgb * colour.a;
    c.a *= colour.a;
    float saturation = shading.x * 2.;
    if (saturation < .99 || saturation > 1.01)
    {
        float grey = dot(c.rgb, vec3(.3, .59, .11));
        c.rgb = saturation < 1. ? mix(vec3(grey), c.rgb, saturation) : min(c.rgb * saturation, c.a);
    }
    if (shading.y > 0.)
    {
        // A tube lit from above: darker toward its lower side, with a highlight along it.
        float across = uv.y * 2. - 1.;
        float bulge = sqrt(max(1. - across * across, 0.));
        c.rgb *= .55 + .5 * bulge - .2 * across;
        c.rgb += c.a * .35 * smoothstep(.16, .0, abs(across + .42));
    }
    result = c;
#endif
    if (result.a < minAlpha) discard;
}
