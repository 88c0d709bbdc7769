// A look that covers a whole picture.
in vec2 spot;

uniform sampler2D _MainTex;
uniform float time;
uniform float aspect;

out vec4 result;

vec4 paint(vec2 spot, vec4 ink);

void main()
{
    vec4 c = paint(spot, vec4(1));
    result = vec4(c.rgb * c.a, c.a);
}
