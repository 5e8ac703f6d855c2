namespace Figwick.Core;

/// <summary>What the player can switch off, each on its own.</summary>
public enum SoundType { Music = 0, SoundEffect = 1, VoiceOver = 2 }

public static class SoundTypes
{
    extension(SoundType type)
    {
        /// <summary>The preference that is 1 while the sounds are switched off.</summary>
        public string PropertyName => type switch
        {
            SoundType.Music => "Game_Music_Off",
            SoundType.SoundEffect => "Game_Sfx_Off",
            _ => "Game_DialogueAudio_Off",
        };

        public string GroupName => type switch
        {
            SoundType.Music => WXAudioManager.MUSIC_GROUP,
            SoundType.SoundEffect => WXAudioManager.SFX_GROUP,
            _ => WXAudioManager.VOICEOVER_GROUP,
        };

        public bool IsOff => Preferences.GetInt(type.PropertyName) == 1;
    }
}
