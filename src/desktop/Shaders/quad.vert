layout(location = 0) in vec2 corner;
layout(location = 1) in vec2 across;
layout(location = 2) in vec2 up;
layout(location = 3) in vec2 slant;
layout(location = 4) in vec4 onPage;
layout(location = 5) in vec4 lower;
layout(location = 6) in vec4 upper;
layout(location = 7) in vec4 added;
layout(location = 8) in vec4 effects;
layout(location = 9) in vec4 mask;
layout(location = 10) in vec4 part;
layout(location = 11) in float page;
layout(location = 12) in vec2 kinds;
layout(location = 13) in vec2 amounts;

out vec2 uv;
out vec2 place;
out vec2 inPart;
out vec4 tint;
flat out vec4 addition;
flat out vec4 effect;
flat out vec4 window;
flat out vec3 kind;
flat out vec2 amount;

void main()
{
    // Two triangles: 0 1 2 and 2 1 3, where bit 0 is right and bit 1 is up.
    int at = gl_VertexID < 3 ? gl_VertexID : gl_VertexID == 3 ? 2 : gl_VertexID == 4 ? 1 : 3;
    vec2 side = vec2(at & 1, at >> 1);
    place = corner + across * side.x + up * side.y + slant * side.x * side.y;
    uv = mix(onPage.xy, onPage.zw, int(kinds.x) == 5 ? side.yx : side);
    inPart = mix(part.xy, part.zw, side);
    tint = mix(lower, upper, side.y);
    addition = added;
    effect = effects;
    window = mask;
    kind = vec3(page, kinds);
    amount = amounts;
    gl_Position = vec4(place, 0.0, 1.0);
}
