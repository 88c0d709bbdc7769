// Covers the whole picture with the paint function of a custom shader.
in vec2 uv;

uniform sampler2D _MainTex;
uniform float time;
uniform float aspect;

out vec4 result;

vec4 paint(vec2 uv, vec4 colour);

void main()
{
    vec4 c = paint(uv, vec4(1));
    result = vec4(c.rgb * c.a, c.a);
}
