namespace Mobbi.AnimalNurturing;

/// <summary>
/// Names of all sounds of the pet play set, except for the pets' voices (<see cref="AN_Pet.GetSoundName"/>). Most of them are played with
/// <see cref="Toybox.Sound.PlayIfIdle"/>, to prevent quick taps from stacking the same sound.
/// </summary>
public static class Audio_AnimalNurturing
{
    public static class SFX
    {
        public const string pets_bathroom_toilet_flush = "sfx_pets_bathroom_toilet_flush";
        public const string pets_bathroom_sink_tap_on = "sfx_pets_bathroom_sink_tap_on";
        public const string pets_bathroom_sink_tap_off = "sfx_pets_bathroom_sink_tap_off";
        public const string pets_bathroom_sink_loop = "sfx_pets_bathroom_sink_loop";
        public const string pets_bathroom_brushing_teeth_loop = "sfx_pets_bathroom_brushing_teeth_loop";
        public const string pets_bathroom_toilet_fart = "sfx_pets_bathroom_toilet_fart";
        public const string pets_bathroom_brick_shower = "sfx_pets_bathroom_brick_shower";
        public const string pets_bathroom_brick_soap = "sfx_pets_bathroom_brick_soap";
        public const string pets_bathroom_brick_toothbrush = "sfx_pets_bathroom_brick_toothbrush";
        public const string pets_bedroom_alarmclock_brick_ontap = "sfx_pets_bedroom_alarmclock_brick_ontap";
        public const string pets_bedroom_atmos_bg_loop = "sfx_pets_bedroom_atmos_bg_loop";
        public const string pets_bedroom_moon_brick_ontap = "sfx_pets_bedroom_moon_brick_ontap";
        public const string pets_bedroom_snooze_brick_sounds = "sfx_pets_bedroom_snooze_brick_sounds";
        public const string pets_bedroom_sun_brick_ontap = "sfx_pets_bedroom_sun_brick_ontap";
        public const string pets_bedroom_toy_brick_ontap = "sfx_pets_bedroom_toy_brick_ontap";
        public const string pets_hearts_get_one = "sfx_pets_hearts_get_one";
        public const string pets_hearts_get_second = "sfx_pets_hearts_get_second";
        public const string pets_hearts_get_third = "sfx_pets_hearts_get_third";
        public const string pets_hearts_get_fourth = "sfx_pets_hearts_get_fourth";
        public const string pets_hearts_get_fifth = "sfx_pets_hearts_get_fifth";
        public const string pets_hearts_loose_fifth = "sfx_pets_hearts_loose_fifth";
        public const string pets_hearts_loose_fourth = "sfx_pets_hearts_loose_fourth";
        public const string pets_hearts_loose_third = "sfx_pets_hearts_loose_third";
        public const string default_mobbi_prompt = "sfx_default_mobbi_prompt";
        public const string pets_mobbi_door_close = "sfx_pets_mobbi_door_close";
        public const string pets_thought_bubble = "sfx_pets_thought_bubble";
        public const string pets_clickselect_animal = "sfx_pets_clickselect_animal";
        public const string pets_clickselect_area = "sfx_pets_clickselect_area";
        public const string pets_ambience_loop = "sfx_pets_ambience_loop";
        public const string pets_mobbi_rooster = "sfx_pets_mobbi_rooster";
        public const string pets_brick_click = "sfx_pets_brick_click";
        public const string pets_bubbles = "sfx_pets_bubbles";
        public const string pets_bedroom_bubble_pop = "sfx_pets_bedroom_bubble_pop";
        public const string pets_thought_bubble_ontap = "sfx_pets_thought_bubble_ontap";
        public const string pets_kitchen_atmos_bg_loop = "sfx_pets_kitchen_atmos_bg_loop";
        public const string pets_kitchen_door_ontap = "sfx_pets_kitchen_door_ontap";
        public const string pets_kitchen_food_brick_banana = "sfx_pets_kitchen_food_brick_banana";
        public const string pets_kitchen_food_brick_broccoli = "sfx_pets_kitchen_food_brick_broccoli";
        public const string pets_kitchen_food_brick_pear = "sfx_pets_kitchen_food_brick_pear";
        public const string pets_kitchen_food_brick_soup = "sfx_pets_kitchen_food_brick_soup";
        public const string pets_background_layer_01 = "mus_pets_background_layer_01";
        public const string pets_background_layer_02 = "mus_pets_background_layer_02";
        public const string pets_background_layer_03 = "mus_pets_background_layer_03";
        public const string pets_background_layer_04 = "mus_pets_background_layer_04";
        public const string pets_background_layer_05 = "mus_pets_background_layer_05";
    }
}
