namespace Mobbi;

/// <summary>
/// IDs of common sound effects for bricks, doors, jumps and celebrations. Base class for the sound effect IDs of an activity.
/// </summary>
public abstract class BrickSounds
{
    public const string rem_brick_click = "sfx_rem_brick_click";
    public const string rem_brick_drop = "sfx_rem_brick_drop";
    public const string rem_brick_movement = "sfx_rem_brick_movement";
    public const string rem_brick_un_click = "sfx_rem_brick_un_click";
    public const string rem_mobbi_sub_item_connect = "sfx_rem_mobbi_sub_item_connect";
    public const string rem_mobbi_door_close = "sfx_rem_mobbi_door_close";
    public const string rem_mobbi_door_open = "sfx_rem_mobbi_door_open";
    public const string rem_mobbi_item_appear = "sfx_rem_mobbi_item_appear";
    public const string rem_hoover_oneshot = "sfx_rem_hoover_oneshot";
    public const string rem_brick_starlight = "sfx_rem_brick_starlight";
    public const string rem_mobbi_drop_character = "sfx_rem_mobbi_drop_character";
    public const string rem_mobbi_footstep = "sfx_rem_mobbi_footstep";
    public const string rem_mobbi_item_transition = "sfx_rem_mobbi_item_transition";
    public const string rem_jump = "sfx_rem_jump";
    public const string rem_mobbi_nt_general_success_01 = "sfx_rem_mobbi_nt_general_success_01";
    public const string rem_mobbi_nt_general_success_02 = "sfx_rem_mobbi_nt_general_success_02";
    public const string rem_mobbi_global_fireworks_1 = "sfx_rem_mobbi_global_fireworks_1";
    public const string rem_mobbi_global_fireworks_2 = "sfx_rem_mobbi_global_fireworks_2";
    public const string rem_mobbi_harp_gliss_short_01 = "sfx_rem_mobbi_harp_gliss_short_01";
    public const string rem_mobbi_prompt_01 = "sfx_rem_mobbi_prompt_01";
    public const string rem_mobbi_rainbow_01 = "sfx_rem_mobbi_rainbow_01";
    public const string rem_mobbi_rainbow_02 = "sfx_rem_mobbi_rainbow_02";
    public const string rem_mobbi_rainbow_03 = "sfx_rem_mobbi_rainbow_03";
    public const string rem_mobbi_rainbow_04 = "sfx_rem_mobbi_rainbow_04";
    public const string rem_fireworks_mixed = "sfx_rem_fireworks_mixed";
    public const string rem_kids_cheer = "sfx_rem_kids_cheer";
}
