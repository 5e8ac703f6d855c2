/*
 * Lists the kinds of tofu; TofuBubble's _sprites must keep this order.
 */
namespace Figwick.Battle;

public enum TofuType { Tasty, Spicy, Speedy, Sleepy, Cleanse, Battery, Dance, Bubble, Freeze, Waffle }
