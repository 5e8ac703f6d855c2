/*
 * A choice of two, in which Has is the default value.
 */
namespace Figwick.Core;

public enum HasOrNot { Has, DoesNotHave }
