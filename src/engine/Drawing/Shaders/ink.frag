// Flat things: what their picture shows, times their colour.
in vec2 spot;
in vec4 ink;
flat in vec2 kind;

uniform sampler2D _MainTex;   // premultiplied
uniform float time;
uniform float aspect;
uniform float cut;             // holes are only where there is so much of the picture

out vec4 result;

#ifdef LOOK
vec4 paint(vec2 spot, vec4 ink);
#endif

void main()
{
#ifdef LOOK
    vec4 c = paint(vec2(spot.x, 1. - spot.y), ink);
    result = vec4(c.rgb * c.a, c.a);
#else
    vec4 c = texture(_MainTex, spot);
    c.rgb *= ink.rgb * ink.a;
    c.a *= ink.a;
    float full = kind.x * 2.;
    if (full < .99 || full > 1.01)
    {
        float grey = dot(c.rgb, vec3(.3, .59, .11));
        c.rgb = full < 1. ? mix(vec3(grey), c.rgb, full) : min(c.rgb * full, c.a);
    }
    if (kind.y > 0.)
    {
        // A tube that is lit from above: its side falls off, and a line of light runs along it.
        float across = spot.y * 2. - 1., rise = sqrt(max(1. - across * across, 0.));
        c.rgb *= .55 + .5 * rise - .2 * across;
        c.rgb += c.a * .35 * smoothstep(.16, .0, abs(across + .42));
    }
    result = c;
#endif
    if (result.a < cut) discard;
}
